/*
 * Moves a bottom sheet with finger and keyboard and checks both where it goes and what it reports.
 * The reports gather in one list for the page, so an empty list in the middle of a test proves
 * that the sheet has not closed so far, and the full list at the end shows the order of its
 * messages.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { phones, test } from '../testing';
import { drag, tapTwice } from '../testing/finger';
import { findResting } from '../testing/hold';

const sheet = (phone: string) => `controls.html?sample=bottom-sheet&platform=${phone}`;
const reports = (page: Page) => page.evaluate(() => controls.reports);
const text = (page: Page) => page.getByRole('textbox', { name: 'Text' });

test.for(phones)(
  'a sheet scrolls, or goes down with the finger, on %s',
  async (phone, { visit }) => {
    const page = await visit(phone, sheet(phone));
    await text(page).click();
    await page.getByRole('button', { name: 'List' }).click();
    const row = page.getByText('Row 3', { exact: true });
    // The row has to be at rest before it is measured, because each later position is compared
    // with this one.
    await findResting(row);
    const from = [200, (await row.boundingBox())!.y] as const;

    // The finger goes up 200 pixels, but the row needs to rise by just over 100.
    await drag(page, { from, to: [200, from[1] - 200] });
    await expect.poll(async () => (await row.boundingBox())!.y).toBeLessThan(from[1] - 100);
    // The list comes back to its start, and the sheet stays.
    await drag(page, { from, to: [200, from[1] + 250] });
    // With 0 digits the row may be up to half a pixel away from its start.
    await expect.poll(async () => (await row.boundingBox())!.y).toBeCloseTo(from[1], 0);
    expect(await reports(page)).toEqual([]);

    // The same movement as before has another effect now: the list is already at its start, so the
    // sheet itself goes down.
    await drag(page, { from, to: [200, from[1] + 250] });
    await row.waitFor({ state: 'detached' });
    expect(await reports(page)).toEqual(['close', 'gone', 'close']);
    // Writing goes on where it was.
    await page.keyboard.press('End');
    // The keys go to whatever has the focus, so the text changes only if the field has it again.
    // End puts the mark last, wherever the caret was.
    await page.keyboard.type('!');
    expect(await text(page).inputValue()).toBe('A text!');
  },
);

test.for(phones)('a sheet goes back one screen at a time on %s', async (phone, { visit }) => {
  const page = await visit(phone, sheet(phone));
  await page.getByRole('button', { name: 'Screens' }).click();
  await page.getByRole('button', { name: 'Tell when closed' }).click();
  const heading = (name: string) => page.getByRole('heading', { name });

  await page.getByRole('button', { name: 'Everything' }).click();
  await heading('Full').waitFor();
  // Polled, since the sheet may still be growing; a heading this near the top means that it fills
  // the screen.
  await expect.poll(async () => (await heading('Full').boundingBox())!.y).toBeLessThan(120);
  await page.getByRole('button', { name: 'Go back' }).click();
  await heading('Full').waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Deeper' }).click();
  await heading('Deep').waitFor();
  await page.keyboard.press('Escape');
  await heading('Deep').waitFor({ state: 'detached' });
  // The first Escape went back one screen and closed nothing. The next one, on the first screen,
  // closes the sheet.
  expect(await reports(page)).toEqual([]);
  await page.keyboard.press('Escape');
  await heading('Settings').waitFor({ state: 'detached' });
  expect(await reports(page)).toEqual(['close', 'gone', 'told', 'close']);
});

test.for(phones)('a second quick tap leaves no page on %s', async (phone, { visit }) => {
  const page = await visit(phone, sheet(phone));
  await page.getByRole('button', { name: 'Screens' }).click();
  // Only the height is taken from the row; the taps go to 40 from the left, where the way back
  // appears.
  const [, y] = await findResting(page.getByRole('button', { name: 'Deeper' }));
  // The way back comes to where the row begins.
  await tapTwice(page, [40, y], '[aria-label="Go back"]');
  // So the next way back leads to the rows, not out of the sheet.
  await page.keyboard.press('Escape');
  await page.getByText('Deep 2').waitFor({ state: 'detached' });
  expect(await reports(page)).toEqual([]);
});
