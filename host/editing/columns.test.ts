/*
 * Adds, lays out and removes columns, and checks their saved widths as well as their places on the
 * screen. The builders nest columns in a row, so a comparison covers the widths and the texts
 * together. Several tests end with Undo, because one gesture can change many blocks and still has
 * to come back as a whole. Loading or resizing alone must leave the post unchanged.
 */
import { expect } from 'vitest';
import { block, p, phones, post, test } from '../testing';
import { addBlock } from '../testing/add-block';

/**
 * The width is saved twice, in the block's data and as `flex-basis` in the markup, and the two
 * must agree.
 */
const column = (width: string, inner = '') =>
  block('column', `<div class="qz-block-column" style="flex-basis:${width}">${inner}</div>`, {
    width,
  });
const columns = (...inner: readonly string[]) =>
  block('columns', `<div class="qz-block-columns">${post(...inner)}</div>`);

test.for(phones)('a post of two columns gets a third on %s', async (phone, { open }) => {
  const before = columns(column('33.33%', p('One')), column('66.66%', p('Two')));
  const { page, content, html, press } = await open(phone, before);
  expect(await content()).toMatchObject({ html: before, changed: false });

  // This point is close to the upper left corner, beside the texts, so that the click selects the
  // row and not a paragraph within it.
  await page.getByLabel(/^Columns Block/).click({ position: { x: 30, y: 5 } });
  await press('Open Settings');
  await page.getByTestId('Increment').first().click();
  await page.keyboard.press('Escape');
  // The third column takes 33.33, which leaves 66.67 for two that had 99.99 together. Each shrinks
  // by that ratio: 33.33 becomes 22.22 and 66.66 becomes 44.45, so the sum is 100 again.
  await expect
    .poll(html)
    .toBe(columns(column('22.22%', p('One')), column('44.45%', p('Two')), column('33.33%')));
  await press('Undo');
  await expect.poll(html).toBe(before);
});

test('columns that come while a button is held go with one undo', async ({ open }) => {
  const before = columns(column('50%', p('One')), column('50%', p('Two')));
  const { page, html, press } = await open('ios', before);
  // The blank at the end of the pattern keeps the outer `columns` block from being counted, and
  // closing comments don't match because of their slash.
  const count = async () => (await html()).match(/<!-- qz:column /g)?.length;
  await page.getByLabel(/^Columns Block/).click({ position: { x: 30, y: 5 } });
  await press('Open Settings');
  await page.getByTestId('Increment').first().hover();
  await page.mouse.down();
  // Starting from two, more than four means that the held button has repeated at least twice
  // before it is let go.
  await expect.poll(count).toBeGreaterThan(4);
  await page.mouse.up();
  await page.keyboard.press('Escape');
  await press('Undo');
  await expect.poll(html).toBe(before);
});

test('new columns begin with a chosen layout, and can be undone', async ({ open }) => {
  const editor = await open('ios', '');
  await addBlock(editor, 'Columns');
  await editor.press('33 / 33 / 33 block');
  await expect.poll(async () => (await editor.html()).match(/<!-- qz:column /g)?.length).toBe(3);
  await editor.undoAll();
  expect(await editor.html()).toBe('');
});

test('columns are as wide as they are kept, and go on in a next line on a small tablet', async ({
  open,
}) => {
  const widths = ['10%', '40%', '10%', '40%'];
  const texts = widths.map((width, index) => column(width, p(`Text ${index}`)));
  const row = block('columns', `<div class="qz-block-columns alignfull">${post(...texts)}</div>`, {
    align: 'full',
  });
  const { page, content, start } = await open('ios');
  const places = () =>
    Promise.all(
      widths.map(async (_, index) => {
        const { x, y } = (await page.getByText(`Text ${index}`).boundingBox())!;
        return [Math.round(x), Math.round(y)];
      }),
    );
  await page.setViewportSize({ width: 1000, height: 800 });
  await start(row);
  // A precision of -1 allows a difference of less than 5 pixels, so rounding and small gaps don't
  // matter. The uneven distances show the narrow and the wide columns taking turns.
  await expect
    .poll(async () => (await places()).map(([x]) => x))
    .toEqual([16, expect.closeTo(135, -1), expect.closeTo(520, -1), expect.closeTo(640, -1)]);
  await page.setViewportSize({ width: 600, height: 800 });
  await expect
    .poll(async () => {
      // The first and third text share a line, while the fourth starts a lower one at the same
      // left edge as the first.
      const [first, , third, last] = await places();
      return first[1] === third[1] && last[1] > first[1] && last[0] === first[0];
    })
    .toBe(true);
  // Wrapping belongs to the screen alone, and the saved widths stay as they were.
  expect(await content()).toMatchObject({ html: row, changed: false });
});

test('columns can be asked for by their name after a slash, and go with one undo', async ({
  open,
}) => {
  const { page, html, press } = await open('ios', p('One'));
  await page.getByText('One').click();
  await page.keyboard.press('End');
  await page.keyboard.press('Enter');
  await page.keyboard.type('/columns');
  await press('Columns block');
  await page.getByText('Select a layout').waitFor();
  await press(/^50 \/ 50/, 'Undo');
  // The quotation mark ends the class name in the block's wrapper, so this waits until the whole
  // row is gone and not just the chosen layout.
  await expect.poll(html).not.toContain('columns"');
});
