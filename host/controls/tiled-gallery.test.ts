/*
 * Moves, removes and restores images of a gallery of three, following their ids in the markup that
 * the sample reported last.
 */
import { expect } from 'vitest';
import { test } from '../testing';
import { press } from '../testing/press';

test('images of a tiled gallery are moved and removed in a web page', async ({ visit }) => {
  const page = await visit('ios', 'controls.html?sample=tiled-gallery');
  // The lookbehind leaves the attribute's name out of the match, so only the digits come back, in
  // the order of the markup.
  const getIds = () =>
    page.evaluate(() => String(controls.reports.at(-1)).match(/(?<=data-id=")\d+/g));
  const image = (place: number) =>
    page.getByRole('button', { name: `image ${place} of 3 in gallery` });
  await image(2).tap();
  await page.getByRole('button', { name: 'Move image forward' }).tap();
  await expect.poll(getIds).toEqual(['11', '13', '12']);
  const heights = async () =>
    Promise.all([1, 2, 3].map(async (place) => (await image(place).boundingBox())!.height));
  // The column of two is as high as the image beside it.
  const [first, second, third] = await heights();
  // The second and third image stand above each other with a gap of 4 between them. Less than a
  // pixel of difference is allowed for rounding.
  expect(Math.abs(second! + 4 + third! - first!)).toBeLessThan(1);
  await image(1).focus();
  await page.keyboard.press('Delete');
  await expect.poll(getIds).toEqual(['13', '12']);
  await press(page, 'Undo');
  await expect.poll(getIds).toEqual(['11', '13', '12']);
});
