import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { test } from '../testing';
import { findBarriers } from '../testing/barriers';

const sample = 'controls.html?sample=page';
const group = (page: Page, text: string) =>
  page.getByRole('group', { name: 'Group' }).filter({ hasText: text });
const paragraph = (page: Page, text: string) => page.getByText(text, { exact: true });
const getBox = async (page: Page, text: string) => (await paragraph(page, text).boundingBox())!;
const getPost = (page: Page) => page.evaluate(() => String(controls.reports.at(-1)));

test('a stack of blocks becomes a row, by touch and by keys', async ({ visit }) => {
  const page = await visit('ios', sample);
  const isRow = async () => (await getBox(page, 'Four')).y === (await getBox(page, 'Five')).y;
  await group(page, 'Four').tap({ position: { x: 300, y: 2 } });
  expect(await isRow()).toBe(false);
  await page.getByRole('radio', { name: 'Horizontal' }).tap();
  await expect.poll(isRow).toBe(true);
  expect(await getPost(page)).toContain(
    '<!-- qz:group {"layout":{"type":"flex","orientation":"horizontal"}} -->',
  );
  await page.keyboard.press('ArrowRight');
  await expect.poll(isRow).toBe(false);
});

test('content gets as wide as somebody says', async ({ visit }) => {
  const page = await visit('android', `${sample}&scheme=dark`);
  await group(page, 'One').focus();
  const width = page.getByRole('spinbutton', { name: 'Content' });
  await width.fill('-5');
  await expect.poll(() => getPost(page)).toContain('"contentSize":"0"');
  await width.fill('120');
  await expect.poll(async () => (await getBox(page, 'One')).width).toBe(120);
  const switched = page.getByRole('checkbox', { name: 'Inner blocks use content width' });
  await switched.tap();
  await expect.poll(async () => (await getBox(page, 'One')).width).toBeGreaterThan(300);
  expect(await getPost(page)).toContain('<!-- qz:group {"layout":{"type":"default"}} -->');
  // The settings, not the post: one of its texts is pale on purpose.
  expect(await findBarriers(page, 'details', {})).toEqual([]);
});

test('colours that are hard to read on the page bring a warning', async ({ visit }) => {
  const page = await visit('ios', sample);
  const warning = page.getByText(/Try using a brighter background color/);
  await paragraph(page, 'Pale').focus();
  await warning.waitFor();
  // The same colour on the ground of the group around.
  await paragraph(page, 'Pale on dark').focus();
  await expect.poll(() => warning.count()).toBe(0);
});
