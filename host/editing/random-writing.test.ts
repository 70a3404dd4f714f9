import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { PlainPost, Random, seed } from '@/testing';
import { type Editor, p, phones, post, test } from '../testing';

const { number, pick } = new Random(seed);

const toPost = (text: string) => post(...text.split('\n').map(p));

const readPost = (html: string) =>
  Array.from(html.matchAll(/<p>(.*)<\/p>/g), ([, text]) => text.replace(/<[^>]*>/g, '')).join('\n');

/** A person who writes into the editor, and into a plain post beside it. */
class Writer {
  post = new PlainPost('one\ntwo\nthree');
  /** Every text that the post has had. */
  private readonly past = new Set([this.post.text]);
  /** How much later the editor hears of the text view, in milliseconds. */
  private delay = 0;
  private undone = 0;

  readonly page: Page;

  constructor(private readonly editor: Editor) {
    this.page = editor.page;
  }

  readonly start = () => this.editor.start(toPost(this.post.text));

  /** All texts on the screen; the first one is the title. */
  private get fields() {
    return this.page.getByLabel('block-list').getByRole('textbox');
  }

  private readonly getContent = async () => readPost(await this.editor.html());

  /** Waits until what the host gets is on the screen, and as expected. */
  async settle(isExpected = (text: string) => text === this.post.text): Promise<string> {
    let [content, shown] = ['', ''];
    const read = async () => {
      [content, shown] = [
        await this.getContent(),
        (await this.fields.allTextContents()).slice(1).join('\n'),
      ];
      return content === shown && isExpected(content);
    };
    // Events that arrive later must change nothing.
    for (let look = 0; look < 2; look++) {
      await expect
        .poll(read, { timeout: 5000, interval: 5 })
        .toBe(true)
        .catch(() => expect({ content, shown }).toEqual(this.post.text));
      await this.page.waitForTimeout(this.delay * 4);
    }
    return content;
  }

  async touch() {
    await this.settle();
    const paragraph = number(this.post.paragraphs.length);
    await this.fields.nth(paragraph + 1).click({ position: { x: 5, y: 5 } });
    await this.page.keyboard.press('End');
    this.post.goTo(paragraph);
  }

  private note(change: (post: PlainPost) => void) {
    change(this.post);
    this.past.add(this.post.text);
  }

  type(text: string) {
    for (const character of text) this.note((post) => post.write(character));
    return this.page.keyboard.type(text, { delay: pick([0, 0, 15]) });
  }

  async compose(text: string) {
    const session = await this.page.context().newCDPSession(this.page);
    for (const part of ['k', 'ka', text]) {
      this.note((post) => post.write(part));
      const selection = { selectionStart: part.length, selectionEnd: part.length };
      await session.send('Input.imeSetComposition', { text: part, ...selection });
      if (number(4) === 0) await this.ask();
      // The next part takes its place.
      this.post.anchor -= part.length;
    }
    await session.send('Input.insertText', { text });
    this.post.anchor = this.post.focus;
  }

  delete(key: 'Backspace' | 'Delete') {
    this.note((post) => {
      // An empty first paragraph goes, since there is none to join it with.
      const isAtEmptyStart = post.text.startsWith('\n') && post.anchor + post.focus === 0;
      post.delete(key === 'Delete' || isAtEmptyStart ? 1 : -1);
    });
    return this.page.keyboard.press(key);
  }

  move(step: -1 | 1, isExtending: boolean) {
    this.post.move(step, isExtending);
    const key = step < 0 ? 'ArrowLeft' : 'ArrowRight';
    return this.page.keyboard.press(isExtending ? `Shift+${key}` : key);
  }

  /** The host may ask at any time, and gets a text that the post has had. */
  async ask() {
    expect(this.past).toContain(await this.getContent());
  }

  /** Goes on typing at once, wherever the undone step has put the caret. */
  async undo() {
    await this.settle();
    for (let steps = number(3); steps >= 0; steps--) await this.page.keyboard.press('Control+z');
    if (number(3) === 0) await this.page.keyboard.press('Control+Shift+z');
    const typed = String(this.undone++);
    await this.page.keyboard.type(typed);
    const text = await this.settle((text) => {
      const [before, after] = text.split(typed);
      return [...this.past].some((past) => past.startsWith(before) && past.endsWith(after));
    });
    this.post = new PlainPost(text);
    this.past.add(text);
    await this.touch();
  }

  async seeAsText() {
    await this.settle();
    const toggle = () => this.page.evaluate(() => host.emit('toggleHTMLMode'));
    await toggle();
    const html = await this.page.getByLabel('html-view-content').inputValue();
    expect(readPost(html)).toBe(this.post.text);
    await toggle();
    await this.touch();
  }

  async slowDown(delay: number) {
    this.delay = Math.max(this.delay, delay);
    await this.page.evaluate(
      (detail) => window.dispatchEvent(new CustomEvent('folianter-slow-bridge', { detail })),
      delay,
    );
  }
}

const actions: readonly ((writer: Writer) => unknown)[] = [
  ...Array(4).fill((writer: Writer) => writer.type(pick(['a', 'xyz', 'b c', 'hello']))),
  ...Array(2).fill((writer: Writer) => writer.type('\n')),
  ...Array(3).fill((writer: Writer) => writer.delete('Backspace')),
  (writer) => writer.delete('Delete'),
  (writer) => writer.move(pick([-1, 1]), true),
  ...Array(3).fill((writer: Writer) => writer.move(pick([-1, -1, 1]), false)),
  (writer) => writer.compose(pick(['漢字', '한', 'ab'])),
  (writer) => writer.page.getByRole('button', { name: 'Bold' }).click(),
  (writer) => writer.page.waitForTimeout(pick([5, 20, 60])),
  (writer) => writer.slowDown(pick([0, 0, 20])),
  (writer) => writer.touch(),
  (writer) => writer.ask(),
  (writer) => writer.undo(),
  (writer) => writer.seeAsText(),
];

test.for(phones)(
  `no letter is lost, doubled or misplaced on %s, however fast a person writes (SEED=${seed})`,
  { timeout: 120_000 },
  async (phone, { open }) => {
    const editor = await open(phone);
    for (let round = 0; round < 3; round++) {
      const writer = new Writer(editor);
      await writer.start();
      await writer.touch();
      for (let step = 0; step < 40; step++) await pick(actions)(writer);
      await writer.settle();
      await writer.slowDown(0);
    }
  },
);
