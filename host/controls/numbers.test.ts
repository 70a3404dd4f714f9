import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { phones, test } from '../testing';
import { drag } from '../testing/finger';

const sample = 'controls.html?sample=numbers&scheme=dark';
const reports = (page: Page) => page.evaluate(() => controls.reports);

async function type(page: Page, label: string, text: string) {
  const box = page.getByRole('textbox', { name: label });
  // Its whole frame takes the touch.
  await box.tap({ force: true });
  // What is typed replaces the number.
  await page.waitForFunction(() => Boolean(String(getSelection())));
  await page.keyboard.type(text);
  expect(await box.inputValue()).toBe(text);
  return box;
}

test.for(phones)('a typed number keeps to its bounds on %s', async (phone, { visit }) => {
  const page = await visit(phone, sample);
  const opacity = await type(page, 'Opacity', '150');
  expect((await reports(page)).slice(-2)).toEqual([
    ['Opacity', 100],
    ['settled', 100],
  ]);
  await type(page, 'Zoom', '3,25');
  expect((await reports(page)).at(-1)).toEqual(['Zoom', 3.3]);
  expect(await opacity.inputValue()).toBe('100');
});

test('numbers grow towards the left in Arabic', async ({ visit }) => {
  const page = await visit('android', 'controls.html?sample=numbers&locale=ar');
  const slider = page.getByTestId('Slider Opacity');
  const { width } = (await slider.boundingBox())!;
  // The thumb is 20 wide, and its middle stands for the number.
  await slider.tap({ position: { x: 10 + (width - 20) / 4, y: 20 } });
  expect((await reports(page)).at(-1)).toEqual(['settled', 75]);
});

test.for(phones)('a held button stops where the numbers end on %s', async (phone, { visit }) => {
  const page = await visit(phone, 'controls.html?sample=numbers');
  const more = page.getByRole('button', { name: 'Increment' }).first();
  await more.hover();
  await page.mouse.down();
  await expect
    .poll(async () => (await reports(page)).at(-1), { timeout: 20_000 })
    .toEqual(['Columns', 30]);
  expect(await more.isDisabled()).toBe(true);
  await page.mouse.up();
  await page.getByRole('button', { name: 'Decrement' }).first().tap();
  expect((await reports(page)).slice(-2)).toEqual([
    ['Columns', 30],
    ['Columns', 29],
  ]);
});

test.for(phones)('a finger that scrolls leaves numbers alone on %s', async (phone, { visit }) => {
  const page = await visit(phone, 'controls.html?sample=numbers');
  await page.setViewportSize({ width: 390, height: 300 });
  // A busy machine may take longer to scroll than a button waits for that.
  await page.evaluate(() => {
    const { setTimeout } = window;
    window.setTimeout = ((run: () => void, delay = 0) => setTimeout(run, 10 * delay)) as any;
  });
  for (const name of ['Increment', 'Slider Opacity']) {
    const control = page.getByTestId(name).first();
    await control.scrollIntoViewIfNeeded();
    const { x, y } = (await control.boundingBox())!;
    const scroll = name === 'Increment' ? 100 : -100;
    await drag(page, { from: [x + 20, y + 20], to: [x + 20, y + 20 + scroll] });
    expect(Math.sign((await control.boundingBox())!.y - y)).toBe(Math.sign(scroll));
  }
  await page.waitForTimeout(1500);
  expect(await reports(page)).toEqual([]);
});

test.for(phones)('a length changes its unit on %s', async (phone, { visit }) => {
  const page = await visit(phone, 'controls.html?sample=numbers');
  await page.getByRole('button', { name: 'Current unit is px' }).tap();
  await page.getByText('Percentage (%)').tap();
  // A share is a matter of sliding.
  await page.getByTestId('Slider Length').waitFor();
  expect(await reports(page)).toEqual([['Length', { unit: '%' }]]);
});
