import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { blockEditorStore } from '@/document';
import { dispatch } from '@/platform';
import { open, texts } from './post.fixture';

interface Clipboard {
  readonly text?: string;
  readonly html?: string;
  readonly file?: string;
}

function paste({ text = '', html = '', file }: Clipboard) {
  const clipboardData = new DataTransfer();
  clipboardData.setData('text/plain', text);
  clipboardData.setData('text/html', html);
  if (file) clipboardData.items.add(new File([''], file));
  const event = new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true });
  document.activeElement!.dispatchEvent(event);
}

/** A typed exclamation mark shows where the caret is, where there is one. */
const cases: readonly (readonly [string, Clipboard, readonly string[]])[] = [
  ['a|b', { text: 'one' }, ['aone!|b']],
  ['a|b', { text: ' one ', html: ' <b>one</b> ' }, ['a <strong>one</strong> !|b']],
  ['a|b', { html: '<b>x</b><script>y</script>' }, ['a<strong>x</strong>!|b']],
  [
    '<strong>a|b</strong>',
    { html: '<i>x</i>' },
    ['<strong>a<em>x</em>!</strong>|<strong>b</strong>'],
  ],
  [
    '<a href="x">a|b</a>',
    { html: '<a href="y">c</a>' },
    ['<a href="x">a</a><a href="y">c</a><a href="x">!</a>|<a href="x">b</a>'],
  ],
  ['a|b', { text: 'one\n\ntwo' }, ['a', 'one', 'two!|', 'b']],
  ['|b', { text: 'one\n\ntwo' }, ['one', 'two!|', 'b']],
  ['|ab|', { text: 'one\n\ntwo' }, ['one', 'two!|']],
  ['|', { html: '<h2>one</h2><p>two</p>' }, ['core/heading', 'two!|']],
  ['|', { text: '[form id="1"]' }, ['core/shortcode|']],
  ['a|b', { text: 'https://x.test/?a=1&b=2' }, ['ahttps://x.test/?a=1&amp;b=2!|b']],
  ['a |bc| d', { text: 'https://x.test/' }, ['a <a href="https://x.test/">bc</a>!| d']],
  ['a|b', { file: 'x.png' }, ['a', 'core/image|', 'b']],
];

for (const phone of ['ios', 'android'] as const)
  test.each(cases)(`%s takes %o on ${phone}`, async (before, clipboard, after) => {
    await open(phone, [before]);
    paste(clipboard);
    if (after.join().includes('!')) await userEvent.keyboard('!');
    await expect.poll(texts).toEqual(after);
  });

test.each([
  ['a|b', 'aone<br>two!|b'],
  ['|', 'one<br>two!|'],
])('%s takes the texts of blocks that its container refuses', async (before, after) => {
  dispatch(blockEditorStore).updateSettings({ allowedBlockTypes: ['core/paragraph'] });
  await open('ios', [before]);
  paste({ html: '<h2>one</h2><p>two</p>' });
  await userEvent.keyboard('!');
  await expect.poll(texts).toEqual([after]);
  dispatch(blockEditorStore).updateSettings({ allowedBlockTypes: true });
});

test('of a text that was copied with a picture, its words and lines are taken', async () => {
  await open('ios', ['a|b'], { pastePlainText: true });
  paste({ text: 'one\uFFFC\u2028two' });
  await userEvent.keyboard('!');
  await expect.poll(texts).toEqual(['aone<br>two!|b']);
});

test('a paste of nothing takes nothing away', async () => {
  await open('ios', ['a |bc| d']);
  paste({ html: '<script>y</script>' });
  expect(texts()).toEqual(['a |bc| d']);
});

const address = 'https://x.test/?a=1&amp;b=2';
const choices = [
  ['leave', `${address}!|`],
  ['Create link', `<a href="${address}">${address}</a>!|`],
  ['Create embed', 'core/embed|'],
] as const;

for (const phone of ['ios', 'android'] as const)
  test.each(choices)(`"%s" makes %s of a lone address on ${phone}`, async (choice, after) => {
    await open(phone, ['|']);
    paste({ text: 'https://x.test/?a=1&b=2' });
    await expect.poll(texts).toEqual([`${address}|`]);
    await expect.element(page.getByText('Create embed')).toBeVisible();
    if (choice === 'leave') await userEvent.keyboard('{Escape}');
    else await page.getByText(choice).click();
    await expect.poll(() => document.querySelector('[aria-modal]')).toBeNull();
    if (after.includes('!')) await userEvent.keyboard('!');
    await expect.poll(texts).toEqual([after]);
  });
