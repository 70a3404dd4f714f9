/*
 * Uses the menu, the arrows and the bar of a block by touch, and compares the whole post after
 * each action. Undo is pressed between many of them, to show that one action is one step. Other
 * tests follow what comes along with an action: where the caret goes, whether the keyboard opens,
 * what is spoken, and whether the bar covers the text.
 */
import { expect } from 'vitest';
import { block, type Editor, heading, list, p, phones, post, test } from '../testing';
import { findResting, hold } from '../testing/hold';

const quote = block('quote', `<blockquote class="qz-block-quote">${p('Quoted')}</blockquote>`);
const image = block('image', '<figure class="qz-block-image"><img src="a.png" alt=""/></figure>');

const choose = ({ press }: Editor, ...path: readonly string[]) =>
  press('Open Block Actions Menu', ...path);

test.for(phones)('what the menu of a block does is one step on %s', async (phone, { open }) => {
  const before = [p('One'), quote, image];
  const editor = await open(phone, post(...before));
  const { page, html, press } = editor;
  // Unlike steps that build on each other, each of these is undone at once, so all of them start
  // from the same post. Cutting stands last because its block is pasted further down.
  const steps: readonly (readonly [entry: readonly string[], after: readonly string[]])[] = [
    [
      ['Transform block…', 'Heading'],
      [heading('One'), quote, image],
    ],
    [['Duplicate block'], [p('One'), ...before]],
    [['Cut block'], [quote, image]],
  ];
  await page.getByText('One').tap();
  for (const [path, after] of steps) {
    await choose(editor, ...path);
    await expect.poll(html).toBe(post(...after));
    await press('Undo');
    await expect.poll(html).toBe(post(...before));
  }
  // Cutting the first block has closed the keyboard, and undoing leaves that as it is.
  await page.getByText('One', { exact: true }).tap();
  // The caret goes to the end, so that the character comes after the word: One becomes One!.
  await page.keyboard.press('End');
  await page.keyboard.type('!');
  await expect.poll(html).toBe(post(p('One!'), quote, image));
  await press('Undo');

  await press('Image Block. Row 3');
  // Pastes the paragraph that was cut in the loop. Undoing the cut has brought it back to the post
  // but has not emptied the clipboard.
  await choose(editor, 'Paste block after');
  await expect.poll(html).toBe(post(...before, p('One')));
  await press('Image Block. Row 3');
  await choose(editor, 'Remove block');
  await expect.poll(html).toBe(post(p('One'), quote, p('One')));
  // The first press brings back the picture, the second takes away the pasted paragraph.
  await press('Undo', 'Undo');
  await expect.poll(html).toBe(post(...before));
});

test('no keyboard opens for who removes a picture', async ({ open }) => {
  const editor = await open('ios', post(p('One'), image));
  const { page, html, button, press } = editor;
  await press('Image Block. Row 2');
  await choose(editor, 'Remove block');
  await expect.poll(html).toBe(p('One'));
  // Waiting for the controls to come to rest gives a keyboard the time to open, so that the check
  // below can't pass too early.
  await findResting(button('Open Block Actions Menu'));
  expect(await page.locator('.keyboard').getAttribute('data-open')).toBe('false');
});

test.for(['Cut block', 'Remove block'])(
  'a list goes with its last item: %s',
  async (entry, { open }) => {
    const editor = await open('ios', post(p('One'), list('Two')));
    const { page, html } = editor;
    const item = page.getByText('Two');
    // `force` leaves out the check whether something lies over the item. The second click has that
    // check again, so it has to reach the text itself.
    await item.click({ force: true });
    await item.click();
    await choose(editor, entry);
    await expect.poll(html).toBe(p('One'));
    // With the list gone, the caret must be at the end of the paragraph before it, as the
    // character typed next shows.
    await editor.waitForCaret();
    await page.keyboard.type('!');
    await expect.poll(html).toBe(p('One!'));
  },
);

// Each row has the text, the block it becomes and the markup after typing. The caret is put behind
// the first letter, so a character typed after the change gives O!ne; in the empty text it can
// only stand at the start. The second row also shows that the emphasis is not carried over into
// the button.
test.for([
  ['One', 'Pullquote', '<p>O!ne</p>'],
  ['<em>One</em>', 'Buttons', '>O!ne</a>'],
  ['', 'Quote', '<p>!</p>'],
] as const)(
  'writing in "%s" goes on after it has become %s',
  async ([text, name, after], { open }) => {
    const editor = await open('android', p(text));
    const { page, html } = editor;
    await page.getByRole('textbox', { name: 'Paragraph' }).tap();
    await page.keyboard.press('Home');
    await page.keyboard.press('ArrowRight');
    await choose(editor, 'Transform block…', name);
    // Typing has to wait for the message, or the character could still go to the old paragraph.
    await page.getByText(`Paragraph transformed to ${name}`).first().waitFor();
    await page.keyboard.type('!');
    await expect.poll(html).toContain(after);
  },
);

test.for(phones)('a held arrow offers the start or the end on %s', async (phone, { open }) => {
  const texts = post(...['One', 'Two', 'Three', 'Four'].map(p));
  const { page, html, button, press } = await open(phone, texts);
  await page.getByText('Two').tap();
  // The arrow that points down offers only the end, so the start must be missing from what comes
  // up.
  await hold(page, button('Move block down from row 2 to row 3'));
  expect(await button('Move to top').count()).toBe(0);
  await press('Move to bottom');
  await expect.poll(html).toBe(post(...['One', 'Three', 'Four', 'Two'].map(p)));
  const spoken = page.locator('[aria-live=assertive]');
  // The new place is also announced: the second of four blocks now stands in row 4.
  expect(await spoken.textContent()).toBe('Paragraph Block. Row 4. Two');
});

test.for(phones)('a bar says where one is and leads out on %s', async (phone, { open }) => {
  const { page, button, press } = await open(phone, post(p('One'), quote));
  const wayOut = button('Navigate Up');
  // A selected quote stands at the top level, so there is nothing to lead out to. Only the
  // paragraph inside it, tapped next, brings the button.
  await press(/^Quote Block. Row 2/);
  await button('Open Settings').waitFor();
  expect(await wayOut.count()).toBe(0);
  await page.getByText('Quoted').tap();
  // Its whole height is the button's.
  await wayOut.tap({ position: { x: 20, y: 42 } });
  await wayOut.waitFor({ state: 'detached' });
  await page.getByText('Quote', { exact: true }).waitFor();
  await page.getByText('One').tap();
  // Outside the quote, the bar no longer names it.
  await page.getByText('Quote', { exact: true }).waitFor({ state: 'detached' });
});

test.for(phones)('the bar leaves free what is written on %s', async (phone, { open }) => {
  // Thirty quotes make the post long enough to scroll, and the ninth has others on both sides of
  // it.
  const { page, button } = await open(phone, post(...Array(30).fill(quote)));
  const text = page.getByText('Quoted').nth(8);
  // Right at the end of the list where the bar comes.
  await text.evaluate((element, isAtTop) => element.scrollIntoView(isAtTop), phone === 'android');
  await text.tap({ force: true });
  await page.getByText('Quote', { exact: true }).waitFor();
  await text.tap({ force: true });
  /** Neither the text nor what stands under it. */
  const isFree = async () => {
    const bar = (await button('Navigate Up').boundingBox())!;
    const top = (await text.boundingBox())!.y;
    const controls = (await button('Open Block Actions Menu').boundingBox())!;
    // Either the text starts below the bar, or the block's controls, which stand under the text,
    // end above it.
    return top >= bar.y + bar.height || controls.y + controls.height <= bar.y;
  };
  await expect.poll(isFree).toBe(true);
});

test('a group gives its place to its blocks, for the same readers, and comes back', async ({
  open,
}) => {
  const readers = { readers: 'fans' };
  const group = block(
    'group',
    `<div class="qz-block-group">${post(p('Two'), image)}</div>`,
    readers,
  );
  const { html, press } = await open('android', post(p('One'), group, p('Three')));
  await press(/^Group Block. Row 2/, 'Ungroup');
  // Puts the group's attributes into the opening comment of each block inside, so that a paragraph
  // starts with its readers. Closing comments have a slash before the name and are not matched.
  // This works because the inner blocks have no attributes of their own.
  const inner = post(p('Two'), image).replace(/(<!-- qz:\w+) /g, `$1 ${JSON.stringify(readers)} `);
  expect(await html()).toBe(post(p('One'), inner, p('Three')));
  await press('Undo');
  expect(await html()).toBe(post(p('One'), group, p('Three')));
});
