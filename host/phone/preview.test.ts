import { expect } from 'vitest';
import { block, p, post, test } from '../testing';

const column = (text: string) => block('column', `<div class="qz-block-column">${p(text)}</div>`);

test('shows the post in the theme of its site', async ({ open }) => {
  const { page } = await open(
    'ios',
    post(
      block('columns', `<div class="qz-block-columns">${column('A')}${column('B')}</div>`),
      block('paragraph', '<p class="has-sea-color has-text-color">Sea</p>', { textColor: 'sea' }),
    ),
  );
  await page.setViewportSize({ width: 820, height: 1180 });
  await page.getByRole('button', { name: 'More', exact: true }).click();
  await page.getByRole('button', { name: 'Preview' }).click();

  const site = page.frameLocator('iframe[title="Preview"]');
  const colorOf = (text: string) =>
    site.getByText(text, { exact: true }).evaluate((element) => getComputedStyle(element).color);
  expect(await colorOf('Sea')).toBe('rgb(31, 127, 155)');
  expect(await colorOf('A')).toBe('rgb(29, 43, 54)');
  const [left, right] = await Promise.all(
    ['A', 'B'].map((text) => site.getByText(text, { exact: true }).boundingBox()),
  );
  expect(right!.y).toBe(left!.y);
  expect(right!.x).toBeGreaterThan(left!.x);
});
