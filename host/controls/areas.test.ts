/*
 * Opens the areas of a sample page from its toolbar and menu, and follows which region is on the
 * page. The first test goes from one area to another, unpins it and closes it; the second changes
 * just the window's width.
 */
import { expect } from 'vitest';
import { test } from '../testing';
import { findBarriers } from '../testing/barriers';
import { press } from '../testing/press';

test('areas of plug-ins open beside the post, one at a time', async ({ visit }) => {
  const page = await visit('ios', 'controls.html?sample=areas');
  const areas = page.getByRole('region');
  // Gives 0 when there is no region, and otherwise its content as text. Without the count first,
  // the snapshot would wait for a region that is not coming.
  const getArea = async () => (await areas.count()) && (await areas.first().ariaSnapshot());
  await press(page, 'Notes');
  await expect.poll(getArea).toContain('Buy film');
  expect(await findBarriers(page, '#editor', {})).toEqual([]);

  await press(page, 'Options');
  const quiet = page.getByRole('menuitemcheckbox', { name: 'Quiet screen' });
  await quiet.tap();
  await expect.poll(() => quiet.getAttribute('aria-checked')).toBe('true');
  await page.getByRole('menuitemcheckbox', { name: 'Facts' }).tap();
  await expect.poll(getArea).toContain('412 words');
  expect(await areas.count()).toBe(1);

  // Unpinning takes the button from the toolbar, but the area has to be closed by itself.
  await press(page, 'Unpin from toolbar');
  await expect.poll(() => page.getByRole('button', { name: 'Facts' }).count()).toBe(0);
  await press(page, 'Close plugin');
  await expect.poll(getArea).toBe(0);
});

test('an open area makes way in a small window, and comes back', async ({ visit }) => {
  const page = await visit('android', 'controls.html?sample=areas');
  const area = page.getByRole('region', { name: 'Notes' });
  await page.setViewportSize({ width: 1000, height: 700 });
  await page.getByRole('button', { name: 'Notes' }).tap();
  await area.waitFor();
  // Nothing is tapped from here on: the area has to leave and return through the width alone.
  await page.setViewportSize({ width: 400, height: 700 });
  await area.waitFor({ state: 'detached' });
  await page.setViewportSize({ width: 1000, height: 700 });
  await area.waitFor();
});
