import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { phones, test } from '../testing';
import { findResting } from '../testing/hold';
import { leaveSheet } from '../testing/sheet';

const reports = (page: Page) => page.evaluate(() => controls.reports);

test.for(phones)(
  'what is typed into the settings of a link is handed over once, when they close, on %s',
  async (phone, { visit }) => {
    const page = await visit(phone, 'controls.html?sample=links');
    const openSettings = () => page.getByRole('button', { name: 'Typed' }).tap();
    await openSettings();
    await page.getByText('Link label').waitFor();
    expect(await page.getByText('Open in new tab').count()).toBe(0);
    await leaveSheet(page.getByText('Link label'));
    expect(await reports(page)).toEqual([]);

    await openSettings();
    // An iPhone's keyboard is there already.
    if (phone === 'android') await page.getByText('URL', { exact: true }).tap();
    await page.keyboard.type('example.org');
    await page.getByText('Link label').tap();
    await page.keyboard.type('An example');
    expect(await reports(page)).toEqual([]);
    await leaveSheet(page.getByText('Link label'));
    const link = { url: 'http://example.org', label: 'An example' };
    expect(await reports(page)).toEqual([link]);

    await openSettings();
    await page.getByText('Open in new tab').tap();
    await page.getByText('Open in new tab').tap();
    await page.getByText('Link Rel').tap();
    await page.keyboard.type('nofollow');
    await page.getByText('Open in new tab').tap();
    await page.getByText('Link Rel').tap();
    await page.keyboard.press('Enter');
    await page.getByText('Link label').waitFor({ state: 'hidden' });
    expect((await reports(page)).slice(1)).toEqual([
      { linkTarget: '_blank', rel: 'noreferrer noopener' },
      {},
      { linkTarget: '_blank', rel: 'nofollow' },
    ]);
  },
);

test.for(phones)(
  'a copied address is there to be taken, unless it could run, on %s',
  async (phone, { visit }) => {
    const page = await visit(phone, 'controls.html?sample=links');
    const sheet = page.getByText('Link label');
    const offer = page.getByText('From clipboard');
    const openWith = async (copied: string) => {
      await page.evaluate((text) => navigator.clipboard.writeText(text), copied);
      await page.getByRole('button', { name: 'Typed' }).tap();
      await sheet.waitFor();
    };
    await openWith('https://example.org/a');
    await offer.waitFor();
    await leaveSheet(sheet);
    await openWith('javascript:alert(1)');
    await offer.waitFor({ state: 'hidden' });
    await leaveSheet(sheet);
    expect(await reports(page)).toEqual([]);

    await openWith('https://example.org/a');
    await offer.tap();
    await sheet.waitFor({ state: 'hidden' });
    expect(await reports(page)).toEqual([{ url: 'https://example.org/a' }]);
  },
);

test.for(phones)('an address that is chosen is there at once on %s', async (phone, { visit }) => {
  const page = await visit(phone, 'controls.html?sample=links');
  await page.getByRole('button', { name: 'Chosen' }).tap();
  const row = page.getByRole('button', { name: /^Link to/ });
  await row.tap();
  const field = page.getByRole('textbox', { name: 'Link to' });
  await field.fill('jo@example.org');
  await page.getByText('Add this email link').tap();
  await expect.poll(() => row.textContent()).toBe('Link tomailto:jo@example.org');
  expect(await reports(page)).toEqual([{ url: 'mailto:jo@example.org' }]);

  // What has just slid there takes no touch of the finger that was there before.
  await page.touchscreen.tap(...(await findResting(row)));
  await page.getByRole('button', { name: 'Clear search' }).tap();
  await field.fill('other');
  await page.getByRole('button', { name: 'Go back' }).tap();
  await page.touchscreen.tap(...(await findResting(page.getByText('Remove link'))));
  await row.waitFor({ state: 'hidden' });
  expect((await reports(page)).slice(1)).toEqual([{ url: '', rel: '', linkTarget: '' }]);
});
