import { expect } from 'vitest';
import { phones, test } from '../testing';

test.for(phones)('every sample draws its control on %s', async (phone, { open }) => {
  const page = await open(phone, 'controls.html?scheme=dark');
  const choice = page.getByRole('combobox', { name: 'Sample' });
  const names = await choice.getByRole('option').allTextContents();
  for (const name of names) {
    await choice.selectOption(name);
    await page.waitForURL((address) => address.searchParams.get('sample') === name);
    await page.locator('#editor :is(button, input, [tabindex])').first().waitFor();
  }
});

test('a sample reports what a finger does, in the language that was asked for', async ({
  open,
}) => {
  const page = await open('android', 'controls.html?sample=dropdown&locale=ar');
  expect(await page.locator('#editor [dir=rtl]').count()).toBeGreaterThan(0);
  await page.getByRole('button', { name: 'Open' }).tap();
  await page.getByRole('button', { name: 'Close' }).tap();
  expect(await page.evaluate(() => controls.reports)).toEqual([true, false]);
});
