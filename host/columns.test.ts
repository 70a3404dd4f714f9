/*
 * Changes the number of columns through the editor's own buttons and compares the HTML that the
 * host gets back. One test adds a column to a stored post, the other chooses a layout for a new
 * block. Both end by undoing, which has to lead back to exactly the HTML they began with.
 */
import { expect } from 'vitest';
import { phones, test } from './testing';

/**
 * These three helpers have to match the editor's output to the character, line breaks included,
 * because whole posts are compared.
 */
const text = (text: string) => `<!-- qz:paragraph -->\n<p>${text}</p>\n<!-- /qz:paragraph -->`;
const column = (inner: string, width: string) =>
  `<!-- qz:column {"width":"${width}"} -->\n<div class="qz-block-column" style="flex-basis:${width}">${inner}</div>\n<!-- /qz:column -->`;
const columns = (...inner: string[]) =>
  `<!-- qz:columns -->\n<div class="qz-block-columns">${inner.join('\n\n')}</div>\n<!-- /qz:columns -->`;

test.for(phones)('a post of two columns gets a third on %s', async (phone, { open }) => {
  const page = await open(phone);
  const post = columns(column(text('One'), '33.33%'), column(text('Two'), '66.66%'));
  await page.evaluate((initialData) => host.start({ initialData }), post);
  const content = () => page.evaluate(() => host.content());
  expect(await content()).toMatchObject({ html: post, changed: false });

  // Clicks near the corner, since a click without a position goes to the middle, where the columns
  // are.
  await page.getByLabel(/^Columns Block/).click({ position: { x: 30, y: 5 } });
  await page.getByRole('button', { name: 'Open Settings' }).click();
  await page.getByTestId('Increment').first().click();
  await page.keyboard.press('Escape');
  // The new column takes 33.33 and the others share the remaining 66.67 in their old proportion:
  // 66.66 × 66.67 / 99.99 is 44.45. Together they make 100.
  await expect
    .poll(async () => (await content()).html)
    .toBe(
      columns(column(text('One'), '22.22%'), column(text('Two'), '44.45%'), column('', '33.33%')),
    );
  await page.getByRole('button', { name: 'Undo' }).click();
  await expect.poll(async () => (await content()).html).toBe(post);
});

test('new columns begin with a chosen layout, and can be undone', async ({ open }) => {
  const page = await open('ios');
  await page.evaluate(() => host.start({ initialData: '' }));
  await page.getByRole('button', { name: 'Add block' }).click();
  await page.getByRole('button', { name: 'Columns block', exact: true }).click();
  await page.getByRole('button', { name: '33 / 33 / 33 block' }).click();
  const html = async () => (await page.evaluate(() => host.content())).html;
  // The space after the name matters: without it the surrounding columns block would be counted
  // too.
  await expect.poll(async () => (await html()).match(/<!-- qz:column /g)?.length).toBe(3);
  const undo = page.getByRole('button', { name: 'Undo' });
  while (await undo.isEnabled()) await undo.click();
  expect(await html()).toBe('');
});
