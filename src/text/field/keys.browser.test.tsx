import { expect, onTestFinished, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { blockEditorStore } from '@/document';
import { dispatch, select, subscribe } from '@/platform';
import { open, texts } from './post.fixture';
import type { RichTextProps } from './rich-text';

const phones = ['ios', 'android'] as const;
const store = select(blockEditorStore);
const actions = dispatch(blockEditorStore);

type Case = readonly [
  before: readonly string[],
  keys: string,
  after: readonly string[],
  field?: Partial<RichTextProps>,
];

const lines = { multiline: 'p', tagName: 'div' };

/** Most end with a typed exclamation mark, which shows where the caret really is. */
const cases: readonly Case[] = [
  [['Hello |world'], '{Enter}!', ['Hello ', '!|world']],
  [['a <strong>bo|ld</strong>'], '{Enter}!', ['a <strong>bo</strong>', '!|<strong>ld</strong>']],
  [['|Hello'], '{Enter}!', ['', '!|Hello']],
  [['Hello|'], '{Enter}!', ['Hello', '!|']],
  [['|He|llo'], '{Enter}!', ['', '!|llo']],
  [['a|b'], '{Shift>}{Enter}{/Shift}!', ['a<br>!|b']],
  [['<em>ab|c</em>'], '{Shift>}{Enter}{/Shift}!', ['<em>ab<br>!</em>|<em>c</em>']],
  [['a|b'], '{Enter}!', ['a<br>!|b'], { onSplit: undefined }],
  [['a|b'], '{Enter}!', ['a!|b'], { onSplit: undefined, disableLineBreaks: true }],
  [['<p>a|b</p>'], '{Enter}!', ['<p>a</p><p>!|b</p>'], lines],
  [['<p>a</p><p>|</p>'], '{Enter}!', ['<p>a</p>', '<p>!|</p>'], lines],
  [['<em>one</em>', '|two'], '{Backspace}!', ['<em>one</em>!|two']],
  [['one|', '<em>two</em>'], '{Delete}!', ['one!|<em>two</em>']],
  [['one', '|'], '{Backspace}!', ['one!|']],
  [['|', 'one'], '{Backspace}!', ['!|one']],
  [['--|-'], '{Backspace}!', ['-!|-']],
  [['---|', 'one'], '{Enter}!', ['core/separator', '!|', 'one']],
  [['---|'], '{Enter}{Backspace}', ['core/separator|']],
];

// Goes first: it would notice the pause after another test.
test('a pause ends an undo step', async () => {
  await open('ios', ['|']);
  const steps = new Set<boolean>();
  onTestFinished(subscribe(() => void steps.add(store.isLastBlockChangePersistent())));
  // Without a pause, also on a busy machine.
  for (const letter of 'abc') document.execCommand('insertText', false, letter);
  await expect.poll(texts).toEqual(['abc|']);
  expect(steps).toContain(false);
  await expect.poll(store.isLastBlockChangePersistent).toBe(true);
});

for (const phone of phones)
  test.for(cases)(`%s and %s give %s on ${phone}`, async ([before, keys, after, field]) => {
    await open(phone, before, field);
    await userEvent.keyboard(keys);
    await expect.poll(texts).toEqual(after);
  });

test('a text stays where it is when the block that it stands for is not allowed there', async () => {
  const { allowedBlockTypes } = store.getSettings();
  actions.updateSettings({ allowedBlockTypes: ['core/paragraph'] });
  await open('ios', ['---|']);
  await userEvent.keyboard('{Enter}');
  await expect.poll(texts).toEqual(['---', '|']);
  actions.updateSettings({ allowedBlockTypes });
});

test('the text before the caret goes on in its block, or the other one if there is none', async () => {
  await open('ios', ['on|e']);
  const [first] = store.getBlockOrder();
  await userEvent.keyboard('{Enter}');
  const [, second] = store.getBlockOrder();
  await userEvent.keyboard('{Enter}');
  await expect.poll(texts).toEqual(['on', '', '|e']);
  expect([0, 2].map((index) => store.getBlockOrder()[index])).toEqual([first, second]);
});

test.each(phones)('a block that is selected as a whole gets the caret on %s', async (phone) => {
  await open(phone, ['one', 'two', 'three|']);
  const [first, , third] = store.getBlockOrder();
  actions.removeBlock(third);
  await userEvent.keyboard('!');
  await expect.poll(texts).toEqual(['one', 'two!|']);
  actions.selectBlock(first);
  await userEvent.keyboard('?');
  await expect.poll(texts).toEqual(['?|one', 'two!']);
});

test('a letter draws no other field', async () => {
  const draw = vi.fn(() => null);
  await open('ios', ['one|', 'two', 'three'], { children: draw });
  draw.mockClear();
  await userEvent.keyboard('!');
  await expect.poll(texts).toEqual(['one!|', 'two', 'three']);
  for (const [{ value }] of draw.mock.calls as any) expect(value.text).toContain('one');
});

test.for(phones)('typing goes on before a late answer on %s', async (phone) => {
  const slowDown = (detail: number) =>
    window.dispatchEvent(new CustomEvent('folianter-slow-bridge', { detail }));
  await open(phone, ['one |two']);
  slowDown(100);
  await userEvent.keyboard('a{Enter}b c{Enter}d{Backspace}{Backspace}e{Delete}f');
  slowDown(0);
  await expect.poll(texts, { timeout: 5000 }).toEqual(['one a', 'b cef|wo']);
});
