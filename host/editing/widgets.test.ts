/*
 * Drives two widgets, the latest posts and the search form, through the open editor as a person
 * would, and checks the saved HTML after each stage. Each of the first two tests keeps the block's
 * markup from the start, changes it by taps or typing, then undoes everything and expects that
 * very markup again. The checks poll, because the editor takes a moment to turn a tap into new
 * HTML.
 */
import { expect } from 'vitest';
import { block, phones, test } from '../testing';

test.for(phones)('the list of latest posts gets its settings on %s', async (phone, { open }) => {
  const before = block('latest-posts');
  const { page, html, button, press, undoAll } = await open(phone, before);
  // Forced, so Playwright skips its checks that the text can be clicked. The second click waits
  // for "Open Settings", and the presses after it work on the texts of the settings.
  await page.getByText('CUSTOMIZE').click({ force: true });
  await button('Open Settings').waitFor();
  await page.getByText('CUSTOMIZE').click();

  const text = (words: string) => page.getByText(words, { exact: true });
  const expectSaved = (settings: object) =>
    expect.poll(html).toBe(block('latest-posts', '', settings));
  // The second press turns the excerpt off, not on: the saved value becomes 'full_post', and the
  // field for the excerpt's length goes away.
  await press(text('Show post content'), text('Only show excerpt'));
  await expect.poll(() => page.getByText('Excerpt length (words)').count()).toBe(0);
  await press(text('Display featured image'), text('Align'), text('Align right'));
  await press(text('Order by'), text('A → Z'));
  const settings = {
    displayPostContent: true,
    displayPostContentRadio: 'full_post',
    order: 'asc',
    orderBy: 'title',
    displayFeaturedImage: true,
    featuredImageAlign: 'right',
  };
  await expectSaved(settings);

  await page.keyboard.press('Escape');
  // One undo takes back the last choice whole: "A → Z" had set both order and orderBy, so both
  // leave the block together.
  await press('Undo');
  const { order, orderBy, ...unordered } = settings;
  await expectSaved(unordered);
  await undoAll();
  expect(await html()).toBe(before);
  // Counts over the whole test, undoing included: the categories may be fetched once, not again
  // whenever the settings change.
  const requests = await page.evaluate(
    () => host.calls.filter((call) => JSON.stringify(call).includes('/qz/v2/categories')).length,
  );
  expect(requests).toBe(1);
});

test.for(phones)(
  'the texts of a search form are written in place on %s',
  async (phone, { open }) => {
    const before = block('search', '', { label: 'Search', buttonText: 'Search' });
    const { page, html, press, undoAll } = await open(phone, before);
    const label = page.getByRole('textbox', { name: /^Search block label/ });
    const field = page.getByRole('textbox', { name: /^Search input field/ });
    const button = page.getByRole('textbox', { name: /^Search button/ });
    // The keys go to whatever has the focus, so typing waits until the box has it. End puts the
    // caret behind the present text: "Search" and " here" give "Search here".
    const write = async (text: typeof label, words: string) => {
      await text.click({ force: true });
      await expect.poll(() => text.evaluate((box) => box === document.activeElement)).toBe(true);
      await page.keyboard.press('End');
      await page.keyboard.type(words);
    };
    await write(label, ' here');
    await write(field, 'Words');
    await write(button, '!');
    const written = { label: 'Search here', placeholder: 'Words', buttonText: 'Search!' };
    await expect.poll(html).toBe(block('search', '', written));

    // A long text gets a line of its own.
    const top = async (text: typeof label) => (await text.boundingBox())!.y;
    // Tops less than 20 pixels apart mean that button and field share a line; more than 40 means
    // that the button has moved below.
    expect(Math.abs((await top(button)) - (await top(field)))).toBeLessThan(20);
    await write(button, ' and find more than half a line holds in any font');
    await expect.poll(async () => (await top(button)) - (await top(field))).toBeGreaterThan(40);

    await press('Open Settings', page.getByText('Button position'), page.getByText('No button'));
    await expect.poll(html).toContain('"buttonPosition":"no-button"');
    // Without a button, the choice of an icon for it has to disappear as well.
    await expect.poll(() => page.getByText('Use icon button').count()).toBe(0);
    await page.keyboard.press('Escape');
    await undoAll();
    expect(await html()).toBe(before);
  },
);

test('the hint of a search’s button is whole', async ({ open }) => {
  const { page } = await open('android', block('search', '', { label: 'Search', buttonText: '' }));
  // The empty text leaves just the hint to be seen. Less than 30 pixels leaves room for one line,
  // so a hint that wraps fails here.
  const height = async () => (await page.getByLabel(/^Search button/).boundingBox())!.height;
  await expect.poll(height).toBeLessThan(30);
});
