import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { phones, test } from '../testing';

const html = async (page: Page) => (await page.evaluate(() => host.content())).html;
const icon = (page: Page, service: string) =>
  page.getByRole('button', { name: `${service} social icon` });
const link = (service: string, url?: string) =>
  `<!-- qz:social-link-${service} {${url ? `"url":"${url}",` : ''}"service":"${service}"} /-->`;
const row = (...links: string[]) =>
  `<!-- qz:social-links -->\n<ul class="qz-block-social-links">${links.join('\n\n')}</ul>\n<!-- /qz:social-links -->`;

test.for(phones)('a row of social icons gets its addresses on %s', async (phone, { open }) => {
  const page = await open(phone);
  await page.evaluate(() => host.start({ initialTitle: 'Title', initialData: '' }));
  await page.getByRole('button', { name: 'Add block' }).click();
  await page.getByRole('textbox', { name: 'Search blocks' }).fill('social');
  await page.getByRole('button', { name: 'Social Icons block' }).click();

  await icon(page, 'Facebook').click();
  await icon(page, 'Facebook').click();
  await page.getByText('URL', { exact: true }).click();
  await page.keyboard.type('facebook.com/me');
  await page.keyboard.press('Enter');
  const own = link('corvana', 'https://corvana.example/');
  const filled = link('facebook', 'http://facebook.com/me');
  const result = row(own, filled, link('twitter'), link('instagram'));
  await expect.poll(() => html(page)).toBe(result);

  // A reader would see two of them.
  await page.getByText('Title', { exact: true }).click();
  await icon(page, 'Twitter').waitFor({ state: 'detached' });
  expect(await icon(page, 'Corvana').or(icon(page, 'Facebook')).count()).toBe(2);
  expect(await html(page)).toBe(result);
});

test('icons without an address leave circles, and the last one takes the row along', async ({
  open,
}) => {
  const page = await open('ios');
  const post = row('<!-- qz:social-link {"service":"mastodon"} /-->');
  await page.evaluate((initialData) => host.start({ initialData }), post);
  await page.getByTestId('social-links-placeholder').click({ force: true });
  await icon(page, 'Mastodon').click();
  expect(await html(page)).toBe(post);
  await page.getByRole('button', { name: 'Open Block Actions Menu' }).click();
  await page.getByText('Remove block').click();
  await expect.poll(() => html(page)).not.toContain('social');
});
