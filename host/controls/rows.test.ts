/*
 * Works the rows sample on each of the phones and compares what its controls report, in order,
 * with what the rows show.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { phones, test } from '../testing';

const reports = (page: Page) => page.evaluate(() => controls.reports);

test.for(phones)('rows are set by a press on any part of them on %s', async (phone, { visit }) => {
  const page = await visit(phone, 'controls.html?sample=rows');
  const turn = page.getByRole('switch', { name: 'Switch' });
  await turn.tap();
  // The text below the label belongs to the row, so this tap turns off what the first one turned
  // on. Space then turns it on again, which makes three reports.
  await page.getByText('It is on.').tap();
  await turn.focus();
  await page.keyboard.press('Space');
  expect(await reports(page)).toEqual([{ isOn: true }, { isOn: false }, { isOn: true }]);

  await page.getByText('What it is for').tap();
  await page.keyboard.press('Control+A');
  await page.keyboard.press('Backspace');
  await page.keyboard.type('New');
  // Emptying the field and typing can report values in between, so only the last report counts.
  expect((await reports(page)).at(-1)).toEqual({ text: 'New' });
});

test.for(phones)(
  'a value that nobody offers is shown until another is chosen on %s',
  async (phone, { visit }) => {
    const page = await visit(phone, 'controls.html?sample=rows');
    const row = page.getByRole('button', { name: /^Width/ });
    await row.tap();
    // With force, Playwright taps without first checking that the option can take it. The choice
    // must not be reported.
    await page.getByText('Beyond the edges').tap({ force: true });
    await page.getByText('Cancel').tap();
    // The label and the value run together in textContent: Width, then the stored value gone,
    // which has no label of its own.
    await expect.poll(() => row.textContent()).toBe('Widthgone');
    expect(await reports(page)).toEqual([]);
    await row.tap();
    await page.getByText('Wide', { exact: true }).tap();
    await expect.poll(() => row.textContent()).toBe('WidthWide');
    expect(await reports(page)).toEqual([{ width: 'wide' }]);
  },
);
