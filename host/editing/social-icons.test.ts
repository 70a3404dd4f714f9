import { expect } from 'vitest';
import { block, type Editor, phones, post, test } from '../testing';

const icon = ({ page }: Editor, service: string) =>
  page.getByRole('button', { name: `${service} social icon` });
const link = (service: string, url?: string) =>
  block(`social-link-${service}`, '', { url, service });
const row = (...links: readonly string[]) =>
  block('social-links', `<ul class="qz-block-social-links">${post(...links)}</ul>`);

test.for(phones)('a row of social icons gets its addresses on %s', async (phone, { open }) => {
  const editor = await open(phone, '', { initialTitle: 'Title' });
  const { page, html, press, waitForCaret } = editor;
  await press('Add block');
  await page.getByRole('textbox', { name: 'Search blocks' }).fill('social');
  const facebook = icon(editor, 'Facebook');
  await press('Social Icons block', facebook, facebook, page.getByText('URL', { exact: true }));
  await waitForCaret();
  await page.keyboard.type('facebook.com/me');
  await page.keyboard.press('Enter');
  const own = link('corvana', 'https://corvana.example/');
  const filled = link('facebook', 'http://facebook.com/me');
  const result = row(own, filled, link('twitter'), link('instagram'));
  await expect.poll(html).toBe(result);

  // A reader would see two of them.
  await page.getByText('Title', { exact: true }).click();
  await icon(editor, 'Twitter').waitFor({ state: 'detached' });
  expect(await icon(editor, 'Corvana').or(icon(editor, 'Facebook')).count()).toBe(2);
  expect(await html()).toBe(result);
});

test('icons without an address leave circles, and the last one takes the row along', async ({
  open,
}) => {
  const before = row(block('social-link', '', { service: 'mastodon' }));
  const editor = await open('ios', before);
  const { page, html, press } = editor;
  await page.getByTestId('social-links-placeholder').click({ force: true });
  await icon(editor, 'Mastodon').click();
  expect(await html()).toBe(before);
  await press('Open Block Actions Menu', 'Remove block');
  await expect.poll(html).not.toContain('social');
});
