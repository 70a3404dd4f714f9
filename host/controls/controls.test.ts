/*
 * Opens the page of samples and checks its controls from outside: that each one draws something,
 * and what some of them report. The first test goes through the whole list, the others name one
 * sample in the address and use it as a person would.
 */
import { expect } from 'vitest';
import { phones, test } from '../testing';

test.for(phones)('every sample draws its control on %s', async (phone, { visit }) => {
  const page = await visit(phone, 'controls.html?scheme=dark');
  const choice = page.getByRole('combobox', { name: 'Sample' });
  // The names come from the page's own list, so a new sample is tested without a change here. One
  // that draws nothing to use fails by running out of time.
  const names = await choice.getByRole('option').allTextContents();
  for (const name of names) {
    await choice.selectOption(name);
    await page.locator('#editor :is(button, input, textarea, [tabindex])').first().waitFor();
  }
});

test('a sample reports what a finger does, in the language that was asked for', async ({
  visit,
}) => {
  const page = await visit('android', 'controls.html?sample=dropdown&locale=ar');
  expect(await page.locator('#editor [dir=rtl]').count()).toBeGreaterThan(0);
  await page.getByRole('button', { name: 'Open' }).tap();
  await page.getByRole('button', { name: 'Close' }).tap();
  // One report for opening and one for closing, in this order.
  expect(await page.evaluate(() => controls.reports)).toEqual([true, false]);
});

test('code comes back as it was typed, and is stored as text', async ({ visit }) => {
  const page = await visit('ios', 'controls.html?sample=code');
  const field = page.getByRole('textbox', { name: 'Code' });
  expect(await field.inputValue()).toBe('if (a < b)\n\treturn &b;');
  await field.fill('<b>&amp;</b>\n\t[x]  ');
  expect(await field.inputValue()).toBe('<b>&amp;</b>\n\t[x]  ');
  // The field shows what was typed, while the report has it escaped. The typed &amp; has its own &
  // escaped and becomes &amp;amp;, so it can be told from a plain &. Tab, brackets and the two
  // spaces at the end stay.
  expect(await page.evaluate(() => controls.reports.at(-1))).toBe(
    '&lt;b&gt;&amp;amp;&lt;/b&gt;\n\t[x]  ',
  );
});

test('a plug-in’s toolbar has a button for another picture', async ({ visit }) => {
  const page = await visit('ios', 'controls.html?sample=media');
  for (const name of ['Replace', 'Choose from device', 'Dunes'])
    await page.getByRole('button', { name, exact: true }).first().tap();
  const reports = () => page.evaluate(() => controls.reports);
  await expect.poll(reports).toContain('file:///phone/dunes.svg');
});
