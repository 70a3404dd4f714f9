import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { cdp, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { blockEditorStore } from '@/document';
import { HostBridge } from '@/host-bridge';
import { dispatch } from '@/platform';
import { blurFocusedText, choosePhone, isTextFocused } from '@/platform/device';
import { NativeRichText } from './native-rich-text';
import { OrbikView } from './orbik-view/orbik-view';
import { Paragraphs, Post } from './paragraphs.fixture';

const { send } = cdp() as unknown as { send: (method: string, params: object) => Promise<void> };
const compose = (text: string) =>
  send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length });
const insert = (text: string) => send('Input.insertText', { text });
const slowDown = (detail: number) =>
  window.dispatchEvent(new CustomEvent('folianter-slow-bridge', { detail }));

beforeEach(() => choosePhone('android'));
afterEach(() => slowDown(0));

async function open(...paragraphs: readonly string[]) {
  const post = new Post(...paragraphs);
  const screen = await render(<Paragraphs post={post} />);
  const fields = () => screen.getByRole('textbox').elements() as HTMLElement[];
  return { post, fields };
}

function paste(data: Readonly<Record<string, string>>) {
  const clipboardData = new DataTransfer();
  for (const [type, text] of Object.entries(data)) clipboardData.setData(type, text);
  const event = new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true });
  document.activeElement!.dispatchEvent(event);
}

test('becomes editable where it is touched, and nothing moves', async () => {
  const { post, fields } = await open('One <strong>two</strong> three  '.repeat(12), 'Four');
  const [field] = fields();
  const before = field.getBoundingClientRect();
  const target = document.createRange();
  target.setStart(field.querySelectorAll('b')[5].firstChild!, 1);
  const { x, y } = target.getBoundingClientRect();
  expect(field.isContentEditable).toBe(false);

  await userEvent.click(field, { position: { x: x - before.x, y: y - before.y + 5 } });
  await expect.poll(() => post.state.selection?.start).toBe(5 * 'One two three  '.length + 5);
  expect(field.isContentEditable).toBe(true);
  expect(field.getBoundingClientRect()).toEqual(before);
});

test('gives back what it was given, of which nothing runs', async () => {
  const odd =
    '<a href="javascript:fail()" onclick="fail()">a</a>&nbsp;<sub>1</sub><script>fail()</script>' +
    '<img src="x:" onerror="fail()"><span style="background:url(x:)">b</span><br>שלום';
  const fail = vi.fn();
  Object.assign(window, { fail });
  const { post, fields } = await open(odd);
  await userEvent.click(fields()[0]);
  await userEvent.keyboard('{ArrowLeft}{ArrowRight}');
  expect(post.html).toEqual([odd]);

  await userEvent.keyboard('{Control>}{End}{/Control}!');
  // Text that has been edited has no no-break spaces any more, and handlers keep quiet.
  const stored = odd.replace('&nbsp;', ' ').replace(/ on/g, ' data-disable-rich-text-on');
  expect(post.html).toEqual([`${stored}!`]);
  fields()[0].querySelector('a')!.click();
  expect(fail).not.toHaveBeenCalled();
});

test('a composition goes on until the editor changes the text, as undoing does', async () => {
  const { post, fields } = await open('ab');
  await userEvent.click(fields()[0]);
  await userEvent.keyboard('{End}');
  await compose('に');
  expect(post.html).toEqual(['abに']);
  post.replace(0, 1, '<strong>ab</strong>に');
  await compose('にほ');
  post.replace(0, 1, '<strong>ab</strong>');
  await expect.poll(() => fields()[0].innerHTML).toBe('<b>ab</b>');
  await compose('ほ');
  await insert('本');
  expect(post.html).toEqual(['<strong>ab</strong>本']);
  expect(fields()[0].textContent).toBe('ab本');
});

test('a key ends a composition that began before the paragraph was there', async () => {
  const { post, fields } = await open('ab');
  await userEvent.click(fields()[0]);
  await userEvent.keyboard('{End}');
  slowDown(100);
  await userEvent.keyboard('{Enter}');
  await compose('に');
  await userEvent.keyboard('{Enter}!');
  await expect.poll(() => post.html).toEqual(['ab', 'に', '!']);
});

test('a key acts where the caret is, though a composition has not ended', async () => {
  const { post, fields } = await open('ab', 'cd');
  await userEvent.click(fields()[1]);
  await userEvent.keyboard('{End}');
  await compose('に');
  await userEvent.keyboard('{Home}{Backspace}!');
  expect(post.html).toEqual(['ab!cdに']);
});

test('a composition ends where its paragraph moves', async () => {
  const { post, fields } = await open('ab', 'cd');
  await userEvent.click(fields()[0]);
  await userEvent.keyboard('{End}');
  await compose('に');
  post.set({ paragraphs: post.state.paragraphs.toReversed() });
  await userEvent.keyboard('{Home}{Backspace}!');
  expect(post.html).toEqual(['cd!abに']);
});

test('types in the formats that are switched on, from the first stroke of a composition', async () => {
  const { post, fields } = await open('<strong>a</strong>');
  await userEvent.click(fields()[0]);
  await userEvent.keyboard('{End}b');
  post.toggleFormat({ type: 'core/bold' });
  await compose('한');
  expect(fields()[0].innerHTML).toBe('<b>a</b>b<b>한</b>');
  post.toggleFormat({ type: 'core/bold' });
  await insert('한');
  await compose('글');
  expect(fields()[0].innerHTML).toBe('<b>a</b>b<b>한</b>글');
  await insert('글');
  post.toggleFormat({ type: 'core/bold' });
  await userEvent.keyboard('c');
  expect(post.html).toEqual(['<strong>a</strong>b<strong>한</strong>글<strong>c</strong>']);
});

test('composes in the formats around a caret that has just been moved', async () => {
  const { post, fields } = await open('<strong>abc</strong>');
  await userEvent.click(fields()[0]);
  await userEvent.keyboard('{Home}');
  // The browser tells of the caret only later.
  getSelection()!.modify('move', 'right', 'character');
  fields()[0].dispatchEvent(new CompositionEvent('compositionstart'));
  await compose('한');
  await insert('한');
  await userEvent.keyboard('d');
  expect(post.html).toEqual(['<strong>a한dbc</strong>']);
});

test('types over a selection in the formats that all of it has', async () => {
  const { post, fields } = await open('<em><strong>a</strong>b</em>');
  await userEvent.click(fields()[0]);
  await userEvent.keyboard('{Control>}a{/Control}cd');
  expect(post.html).toEqual(['<em>cd</em>']);
});

test('a word that is corrected elsewhere leaves the formats at the caret alone', async () => {
  const { post, fields } = await open('<strong>dont</strong> a');
  await userEvent.click(fields()[0]);
  await userEvent.keyboard('{End}');
  slowDown(100);
  fields()[0].querySelector('b')!.firstChild!.nodeValue = 'don’t';
  fields()[0].dispatchEvent(new InputEvent('input', { inputType: 'insertReplacementText' }));
  await insert('b');
  await expect.poll(() => post.html).toEqual(['<strong>don’t</strong> ab']);
});

test('takes dictated lines', async () => {
  const { post, fields } = await open('One');
  await userEvent.click(fields()[0]);
  await userEvent.keyboard('{End}');
  await insert(' two.\nThree.\n\nFour.\n');
  await userEvent.keyboard('!');
  expect(post.html).toEqual(['One two.', 'Three.', 'Four.', '!']);
});

test.each(['<img src="a.png">', '<a id="b"></a>'])(
  'keys take %s for one character',
  async (object) => {
    const { post, fields } = await open(`a${object}b`);
    await userEvent.click(fields()[0]);
    await userEvent.keyboard('{Home}{ArrowRight}1{ArrowRight}2');
    expect(post.html).toEqual([`a1${object}2b`]);
    await userEvent.keyboard('{ArrowLeft}{Backspace}3');
    expect(post.html).toEqual(['a132b']);
  },
);

test('leaves an element alone that already shows what was typed', async () => {
  const { fields } = await open('One <strong>two</strong>');
  await userEvent.click(fields()[0]);
  await userEvent.keyboard('{Home}');
  const nodes = [...fields()[0].childNodes];
  await userEvent.keyboard('Hello {ArrowLeft}{Backspace}');
  expect([...fields()[0].childNodes]).toEqual(nodes);
  expect(fields()[0].textContent).toBe('Hell One two');
});

test.each([
  ['https://a.org/?b=1&amp;c=2', '<a href="https://a.org/?b=1&amp;c=2">One</a>'],
  ['mailto:a@b.org', '<a href="mailto:a@b.org">One</a>'],
  ['javascript:alert(1)', 'javascript:alert(1)'],
  ['two words', 'two words'],
])('pastes %s over a selected word', async (pasted, html) => {
  const { post, fields } = await open('One');
  await userEvent.click(fields()[0]);
  await userEvent.keyboard('{Control>}a{/Control}');
  paste({ 'text/html': `<b>${pasted}</b>`, 'text/plain': pasted });
  expect(post.html).toEqual([html.startsWith('<a') ? html : `<b>${html}</b>`]);
});

test('cuts text with its formats', async () => {
  const { post, fields } = await open('One <strong>two</strong>');
  await userEvent.click(fields()[0]);
  await userEvent.keyboard('{End}{Shift>}{ArrowLeft}{ArrowLeft}{/Shift}');
  const clipboardData = new DataTransfer();
  fields()[0].dispatchEvent(new ClipboardEvent('cut', { clipboardData, cancelable: true }));
  expect(post.html).toEqual(['One <strong>t</strong>']);
  expect(['html', 'plain'].map((type) => clipboardData.getData(`text/${type}`))).toEqual([
    '<strong>wo</strong>',
    'wo',
  ]);
});

test('keeps what is typed for a text that appears a little later', async () => {
  const onEnter = vi.fn();
  function TwoFields() {
    const [texts, setTexts] = useState(['One']);
    const [selected, select] = useState<number>();
    return texts.map((text, index) => (
      <NativeRichText
        // biome-ignore lint/suspicious/noArrayIndexKey: the fields stay where they are
        key={index}
        value={text}
        onChange={(changed) => setTexts((texts) => texts.with(index, changed))}
        isSelected={index === selected}
        onFocus={() => select(index)}
        onEnter={() => {
          onEnter();
          select(1);
          setTimeout(() => setTexts([text, '!']), 100);
        }}
      />
    ));
  }
  const screen = await render(<TwoFields />);
  await userEvent.click(screen.getByRole('textbox'));
  await userEvent.keyboard('{Enter}two');
  await expect.element(screen.getByText('!two')).toBeVisible();
  expect(onEnter).toHaveBeenCalledOnce();
});

test('a text that is touched gets no key that was pressed before', async () => {
  const { post, fields } = await open('One', 'Two');
  await userEvent.click(fields()[0]);
  post.set({ selection: undefined });
  await userEvent.keyboard('a{Backspace}{Backspace}');
  await userEvent.click(fields()[1]);
  await userEvent.keyboard('!');
  expect(post.html).toEqual(['One', 'Two!']);
});

test('the focus stays in a text that is left and touched again before the editor hears of it', async () => {
  const { post, fields } = await open('One', 'Two');
  await userEvent.click(fields()[0]);
  slowDown(100);
  await userEvent.click(fields()[1]);
  await userEvent.click(fields()[0]);
  await new Promise((resolve) => setTimeout(resolve, 300));
  await userEvent.keyboard('{End}!');
  await expect.poll(() => post.html).toEqual(['One!', 'Two']);
});

test('leaves undoing to the editor', async () => {
  const onHistoryKey = vi.fn();
  const screen = await render(<OrbikView text={{ text: 'One' }} onHistoryKey={onHistoryKey} />);
  await userEvent.click(screen.getByRole('textbox'));
  await userEvent.keyboard('!{Control>}zy{/Control}{Meta>}{Shift>}z{/Shift}{/Meta}');
  expect(onHistoryKey.mock.calls).toEqual([['undo'], ['redo'], ['redo']]);
  expect(screen.getByRole('textbox').element().textContent).toBe('One!');
});

test('opens the host’s list of people where a word may begin', async () => {
  dispatch(blockEditorStore).updateSettings({ capabilities: { mentions: true } });
  HostBridge.showUserSuggestions = vi
    .fn(async () => 'jane')
    .mockRejectedValue(new Error('cancelled'))
    .mockResolvedValueOnce('jane');
  const { post, fields } = await open('<em>a b</em>');
  await userEvent.click(fields()[0]);
  await userEvent.keyboard('{End}{ArrowLeft}@');
  await expect.poll(() => post.html).toEqual(['<em>a @jane b</em>']);
  await userEvent.keyboard('@a@b+');
  await expect.poll(() => post.html).toEqual(['<em>a @jane @a@b+b</em>']);
  expect(HostBridge.showUserSuggestions).toHaveBeenCalledTimes(2);
  dispatch(blockEditorStore).updateSettings({ capabilities: {} });
});

test('tells others whether a text has the focus', async () => {
  const { fields } = await open('One', 'Two');
  await userEvent.click(fields()[0]);
  await userEvent.click(fields()[1]);
  expect(isTextFocused()).toBe(true);
  blurFocusedText();
  await expect.poll(isTextFocused).toBe(false);
});
