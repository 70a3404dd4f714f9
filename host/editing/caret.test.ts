/*
 * Checks that text lands where the caret is seen, after the focus was moved by the host, by Undo,
 * by closing a sheet or by removing a block. The tests bring the caret into a delicate place, then
 * paste or type a mark such as "?" and look for it in the title or the markup. Pasting and typing
 * are both used because they can follow different ideas of where the caret is. Tables of cases
 * share one test body, so a new situation usually needs only a new row.
 */
import { expect } from 'vitest';
import { block, type Editor, list, p, phones, post, test } from '../testing';

const focusTitle = ({ page }: Editor) => page.evaluate(() => host.emit('setFocusOnTitle'));

/**
 * The click may hit any letter of the title. End makes the place certain, so a mark that follows
 * lands behind the last letter.
 */
async function touchTitle({ page }: Editor) {
  await page.getByRole('textbox', { name: /^Post title/ }).click();
  await page.keyboard.press('End');
}

/** What the editor puts in goes to the caret that it knows; keys go to the one on the screen. */
async function paste({ page }: Editor, text: string) {
  await page.evaluate((text) => navigator.clipboard.writeText(text), text);
  await page.keyboard.press('Control+V');
}

/**
 * `act` starts from the title "Title" and one paragraph "One". `title` and `html` are what both
 * must be afterwards, so a mark that lands in the wrong one fails the case twice over.
 */
type Case = readonly [
  name: string,
  act: (editor: Editor) => Promise<unknown>,
  title: string,
  html: string,
];

const cases: readonly Case[] = [
  [
    'the host gives the focus back to the title',
    async (editor) => {
      const { page } = editor;
      // The title becomes "Title!" and the caret then leaves for the paragraph. When the host
      // calls it back, "?" must follow the "!".
      await touchTitle(editor);
      await page.keyboard.type('!');
      await page.getByText('One').click();
      await focusTitle(editor);
      await paste(editor, '?');
    },
    'Title!?',
    p('One'),
  ],
  [
    'the title gets the focus while a sheet is open',
    async (editor) => {
      const { page, press, waitForCaret } = editor;
      await page.getByText('One').click();
      await press('Open Settings');
      // The title gets the focus while the sheet still covers the post, and closing the sheet must
      // not hand it back to the paragraph.
      await focusTitle(editor);
      await page.keyboard.press('Escape');
      await page.getByTestId('block-settings-modal').waitFor({ state: 'detached' });
      await waitForCaret();
      await paste(editor, '?');
    },
    'Title?',
    p('One'),
  ],
  [
    'a letter of the title comes back',
    async (editor) => {
      const { page, press } = editor;
      await focusTitle(editor);
      // Backspace leaves "Titl" and Undo restores the "e". The caret must come back behind it; one
      // place too early, the paste would give "Titl?e".
      await page.keyboard.press('Backspace');
      await press('Undo');
      await paste(editor, '?');
    },
    'Title?',
    p('One'),
  ],
  [
    'a letter of the title comes back while the caret is elsewhere',
    async (editor) => {
      const { page, press } = editor;
      await touchTitle(editor);
      await page.keyboard.press('Backspace');
      // Now Undo changes a text that doesn't hold the caret, and the title is touched again only
      // afterwards.
      await page.getByText('One').click();
      await press('Undo');
      await touchTitle(editor);
      await paste(editor, '?');
    },
    'Title?',
    p('One'),
  ],
];

for (const phone of phones)
  test.for(cases)(`the caret on the screen counts when %s on ${phone}`, async (c, { open }) => {
    const [, act, title, html] = c;
    const editor = await open(phone, p('One'), { initialTitle: 'Title' });
    await act(editor);
    await expect.poll(editor.content).toMatchObject({ title, html });
  });

test.for(phones)(
  'a selection that Undo shows is the one that counts on %s',
  async (phone, { open }) => {
    const { page, html, press } = await open(phone, post(list('One'), p('Two')));
    const item = page.getByText('One');
    await item.click({ force: true });
    await item.click();
    await page.keyboard.press('Home');
    await page.keyboard.press('Enter');
    await page.keyboard.press('Shift+ArrowRight');
    await page.getByText('Two').click();
    await press('Undo');
    // The test doesn't fix what Undo selects; it only demands that Enter acts on just that. With
    // "O" selected, Enter replaces it and leaves an empty item and "ne"; with nothing selected,
    // the second item stays "One".
    const selected = await page.evaluate(() => getSelection()!.toString());
    await page.keyboard.press('Enter');
    await expect.poll(html).toBe(post(list('', 'One'.slice(selected.length)), p('Two')));
  },
);

const pullquote = (quote: string, citation = '') =>
  block(
    'pullquote',
    `<figure class="qz-block-pullquote"><blockquote><p>${quote}</p>${citation}</blockquote></figure>`,
  );
const citation = '<cite>Me</cite>';

// The rows hold the name of the empty field, its block and the expected post. In the first two the
// block goes and "!" lands behind "One". In the third a citation keeps the block alive, so "!" is
// written into the quote.
test.for([
  ['Pullquote text', pullquote(''), p('One!')],
  ['Shortcode', block('shortcode'), p('One!')],
  ['Pullquote text', pullquote('', citation), post(p('One'), pullquote('!', citation))],
] as const)(
  'Backspace in an empty text (%s) takes the block away if nothing else is in it',
  async ([name, empty, after], { open }) => {
    const { page, html } = await open('ios', post(p('One'), empty));
    await page.getByRole('textbox', { name }).tap();
    await page.keyboard.press('Backspace');
    await page.keyboard.type('!');
    await expect.poll(html).toBe(after);
  },
);

const captioned = (text: string) =>
  block(
    'image',
    `<figure class="qz-block-image"><img src="data:," alt=""/><figcaption class="qz-element-caption">${text}</figcaption></figure>`,
  );

// These are functions and not finished markup, because the same block is needed with "Me" and
// later with "Me!". The gallery nests the captioned image, so its caption lies one level deeper.
test.for([
  (text: string) =>
    block(
      'quote',
      `<blockquote class="qz-block-quote">${p('One')}<cite>${text}</cite></blockquote>`,
    ),
  captioned,
  (text: string) =>
    block(
      'gallery',
      `<figure class="qz-block-gallery has-nested-images columns-default is-cropped">${captioned(text)}</figure>`,
    ),
])(
  'whoever takes back the Enter behind a caption or citation goes on there',
  async (write, { open }) => {
    const { page, html } = await open('android', post(write('Me'), p('Two')));
    const text = page.getByText('Me', { exact: true });
    // The first touches may go to the blocks around.
    for (let touch = 0; touch < 3; touch++) await text.click({ force: true });
    await page.keyboard.press('End');
    await page.keyboard.press('Enter');
    await page.keyboard.type('a');
    await expect.poll(html).toBe(post(write('Me'), p('a'), p('Two')));
    // The first Backspace deletes the "a". The second removes the empty paragraph and must put the
    // caret behind "Me", not into the paragraph that follows.
    await page.keyboard.press('Backspace');
    await page.keyboard.press('Backspace');
    await page.keyboard.type('!');
    await expect.poll(html).toBe(post(write('Me!'), p('Two')));
  },
);
