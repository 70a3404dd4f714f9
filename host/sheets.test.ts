import { expect } from 'vitest';
import type { Phone } from '@/platform/device';
import { test } from './testing';
import { findBarriers } from './testing/barriers';

const ways: readonly (readonly [phone: Phone, ...buttons: string[]])[] = [
  ['ios', 'Change heading level'],
  ['ios', 'Open Settings', 'HTML anchor'],
  ['android', 'Open Settings', 'Custom'],
  ['android', 'Help button'],
];

test.for(ways)('a screen reader finds its way on %s: %s', async ([phone, ...buttons], { open }) => {
  const page = await open(phone);
  await page.evaluate(() => host.start());
  await page.getByText('What to bring').click();
  for (const name of buttons) {
    await page.getByRole('button', { name }).first().click();
    // The screen before has to have faded.
    await page.waitForTimeout(400);
    expect(await findBarriers(page)).toEqual([]);
  }
});
