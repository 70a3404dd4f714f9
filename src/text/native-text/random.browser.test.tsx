import { afterEach, expect, test } from 'vitest';
import { cdp, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { choosePhone } from '@/platform/device';
import { PlainPost, Random, seed } from '@/testing';
import { Paragraphs, Post } from './paragraphs.fixture';

const { number: random, pick } = new Random(seed);

const { send } = cdp() as unknown as { send: (method: string, params: object) => Promise<void> };
const slowDown = (detail: number) =>
  window.dispatchEvent(new CustomEvent('folianter-slow-bridge', { detail }));
afterEach(() => slowDown(0));

/** Every answer may take its time, and input waits for it. */
const patiently = { timeout: 30_000 };

const words = ['a', 'b ', 'é', '😀', 'ab'];

/** Each does the same to the page and to the model. */
const actions: readonly ((model: PlainPost, post: Post) => unknown)[] = [
  ...[1, 2, 3].map(() => (model: PlainPost) => {
    const text = pick(['a', 'b', ' ', 'ab a']);
    model.write(text);
    return userEvent.keyboard(text);
  }),
  (model) => {
    const text = pick(words);
    model.write(text);
    return send('Input.insertText', { text });
  },
  async (model) => {
    const text = pick(['漢字', '한', 'ab', 'é']);
    for (const part of ['k', 'ka', text])
      await send('Input.imeSetComposition', {
        text: part,
        selectionStart: part.length,
        selectionEnd: part.length,
      });
    model.write(text);
    await send('Input.insertText', { text });
  },
  (model) => {
    model.delete(-1);
    return userEvent.keyboard('{Backspace}');
  },
  (model) => {
    model.delete(1);
    return userEvent.keyboard('{Delete}');
  },
  (model) => {
    model.write('\n');
    return userEvent.keyboard('{Enter}');
  },
  ...([-1, 1] as const).map((step) => (model: PlainPost) => {
    const isExtending = random(2) === 0;
    model.move(step, isExtending);
    const key = step < 0 ? '{ArrowLeft}' : '{ArrowRight}';
    return userEvent.keyboard(isExtending ? `{Shift>}${key}{/Shift}` : key);
  }),
  (model) => {
    const text = pick(words);
    model.write(text);
    const clipboardData = new DataTransfer();
    clipboardData.setData('text/plain', text);
    const event = new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true });
    document.activeElement!.dispatchEvent(event);
  },
  // Whenever it comes, and whatever the editor takes for selected then, no text changes.
  (_model, post) => post.toggleFormat({ type: 'core/bold' }),
  () => slowDown(pick([0, 0, 20, 100])),
];

test.each(['ios', 'android'] as const)(
  `the text follows a simple model on %s, however late the answers come (SEED=${seed})`,
  // Long before that, a busy machine is through. A second try would begin while the first still types.
  { timeout: 600_000 },
  async (phone) => {
    choosePhone(phone);
    for (let round = 0; round < 4; round++) {
      const model = new PlainPost('one');
      model.goTo(0);
      const post = new Post('one');
      const screen = await render(<Paragraphs post={post} />);
      await userEvent.click(screen.getByRole('textbox'));
      await userEvent.keyboard('{End}');
      const log: string[] = [];
      for (let step = 0; step < 40; step++) {
        const action = pick(actions);
        await action(model, post);
        log.push(
          `${actions.indexOf(action)} ${JSON.stringify(model.text)} ${model.anchor}-${model.focus}`,
        );
      }
      slowDown(0);
      // Comes after all that is still on its way.
      model.write('!');
      await userEvent.keyboard('!');
      // Bold is the only format.
      const shown = () =>
        screen
          .getByRole('textbox')
          .elements()
          .map((field) =>
            field.innerHTML.replaceAll('<br>', '').replaceAll(/(?<=<\/?)b>/g, 'strong>'),
          );
      const plain = () => post.html.map((html) => html.replace(/<[^>]*>/g, ''));
      await expect.poll(plain, { ...patiently, message: log.join('\n') }).toEqual(model.paragraphs);
      expect(shown(), log.join('\n')).toEqual(post.html);
      await screen.unmount();
    }
  },
);
