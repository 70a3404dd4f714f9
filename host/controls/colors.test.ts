/*
 * Chooses gradients and colours on a dark sample page and reads from its reports what a plug-in
 * would be told. A value is reported while it is being changed, and 'settled' follows once it is
 * final, so the tests look at the end of the list. Each test starts by pressing its way down from
 * the first screen.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { phones, test } from '../testing';
import { findBarriers } from '../testing/barriers';
import { drag } from '../testing/finger';
import { findResting } from '../testing/hold';
import { press } from '../testing/press';

const sample = 'controls.html?sample=colors&scheme=dark';
const reports = (page: Page) => page.evaluate(() => controls.reports);

/**
 * Names of the buttons in the order they are pressed. The pattern accepts whatever follows the
 * word in the row's name.
 */
const toGradient = ['Colors', /^Ground/, 'Gradient', 'Sea to sand'];
const chosen = 'linear-gradient(135deg,#1f7f9b 0%,#ecd9b0 100%)';

test.for(phones)('a gradient is chosen, turned and made radial on %s', async (phone, { visit }) => {
  const page = await visit(phone, sample);
  await press(page, ...toGradient);
  expect((await reports(page)).slice(-2)).toEqual([chosen, 'settled']);

  await press(page, 'Customize Gradient');
  const angle = page.getByTestId('Slider Angle');
  await angle.click({ trial: true });
  const { x, y, width, height } = (await angle.boundingBox())!;
  const middle = y + height / 2;
  // The slider covers 360 degrees, so 135 lies at 37.5% of its width: 120 pixels along one of 320.
  // The right end is 360.
  await drag(page, { from: [x + (135 / 360) * width, middle], to: [x + width, middle] });
  const turned = chosen.replace('135', '360');
  expect((await reports(page)).slice(-2)).toEqual([turned, 'settled']);
  // Radial has no angle to write, yet going back to linear has to bring 360 again, not the 135 of
  // the start.
  for (const name of ['Radial', 'Linear']) await page.getByRole('radio', { name }).tap();
  expect((await reports(page)).slice(-4)).toEqual([
    'radial-gradient(#1f7f9b 0%,#ecd9b0 100%)',
    'settled',
    turned,
    'settled',
  ]);
  expect(await findBarriers(page)).toEqual([]);
});

test('a gradient comes back from the colour picker', async ({ visit }) => {
  const page = await visit('ios', sample);
  await press(page, ...toGradient, 'Solid');
  expect(await findBarriers(page)).toEqual([]);
  await press(page, 'Custom');
  // Without a finger.
  await page.getByRole('slider', { name: 'Saturation' }).press('ArrowRight');
  // The colour is the last report, with no 'settled' after it: it is still a trial. That is why
  // Cancel has to report the gradient once more.
  expect((await reports(page)).at(-1)).toBe('#803939');
  expect(await findBarriers(page)).toEqual([]);
  await press(page, 'Cancel');
  expect((await reports(page)).slice(-2)).toEqual([chosen, 'settled']);
  await press(page, 'Reset');
  expect((await reports(page)).slice(-2)).toEqual([undefined, 'settled']);
});

test.for(phones)('a colour is applied on %s lying on its side', async (phone, { visit }) => {
  const page = await visit(phone, sample);
  await page.setViewportSize({ width: 568, height: 320 });
  await press(page, 'Colors', /^Ground/, 'Custom');
  await page.getByRole('slider', { name: 'Saturation' }).press('ArrowRight');
  // Nothing scrolls here.
  const apply = page.getByRole('button', { name: 'Apply' });
  const [, middle] = await findResting(apply);
  // The window is 320 high, so the middle of the button has to be in view without scrolling.
  expect(middle).toBeLessThan(300);
  await apply.tap();
  expect((await reports(page)).slice(-2)).toEqual(['#803939', 'settled']);
});
