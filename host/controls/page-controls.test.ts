import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { test } from '../testing';
import { findBarriers } from '../testing/barriers';
import { drag } from '../testing/finger';

const takeReports = (page: Page) => page.evaluate(() => (controls.reports as unknown[]).splice(0));
const findAllBarriers = (page: Page) => findBarriers(page, '#editor', {});

test('fields of a web page take numbers, units and choices, by touch and by keys', async ({
  visit,
}) => {
  const page = await visit('ios', 'controls.html?sample=page-controls');
  const { keyboard } = page;
  const width = page.getByRole('spinbutton', { name: 'Width', exact: true });
  await width.fill('');
  await keyboard.type('-5');
  // What is being typed stays, though the length is within its bounds already.
  expect(await width.inputValue()).toBe('-5');
  await width.hover();
  await page.mouse.wheel(0, -50);
  await expect.poll(() => width.inputValue()).toBe('0');
  await page.getByRole('combobox', { name: 'Unit' }).first().selectOption('em');
  expect(await takeReports(page)).toEqual([
    ['Width', undefined],
    ['Width', '0px'],
    ['Width', '0em'],
  ]);

  for (const name of ['Increment', 'Increment', 'Decrement'])
    await page.getByRole('button', { name }).tap();
  await page.getByRole('radio', { name: 'Left' }).tap();
  await keyboard.press('ArrowRight');
  expect(await takeReports(page)).toEqual([
    ['Columns', 1],
    ['Columns', 2],
    ['Columns', 1],
    ['Side', 'left'],
    ['Side', 'right'],
  ]);
});

test('a popover takes the focus and gives it back', async ({ visit }) => {
  const page = await visit('android', 'controls.html?sample=page-controls&scheme=dark');
  const border = page.getByRole('group', { name: 'Border' });
  const popover = page.getByRole('dialog');
  const toggle = border.getByRole('button', { name: 'All sides' });
  await toggle.tap();
  expect(await findAllBarriers(page)).toEqual([]);
  await popover.getByRole('button', { name: 'Sand' }).tap();
  await popover.getByRole('radio', { name: 'Dashed' }).tap();
  await page.keyboard.press('Escape');
  expect(await popover.count()).toBe(0);
  expect(await toggle.evaluate((button) => button === document.activeElement)).toBe(true);
  expect(await takeReports(page)).toEqual([
    ['Border', { color: '#f2e3c6' }],
    ['Border', { color: '#f2e3c6', style: 'dashed' }],
  ]);

  await toggle.tap();
  await page.getByRole('spinbutton', { name: 'Width', exact: true }).tap({ force: true });
  expect(await popover.count()).toBe(0);
  await page.getByRole('button', { name: 'Help' }).focus();
  await page.getByRole('tooltip', { name: 'It changes nothing yet.' }).waitFor();
  expect(await findAllBarriers(page)).toEqual([]);
});

test('a slider stays while a finger scrolls from it, and while the focus passes', async ({
  visit,
}) => {
  const page = await visit('ios', 'controls.html?sample=page-controls');
  const slider = page.getByRole('slider', { name: 'Size' });
  const { x, y } = (await slider.boundingBox())!;
  const from = [x + 200, y + 22] as const;
  await drag(page, { from, to: [from[0], from[1] - 150] });
  expect((await slider.boundingBox())!.y).toBeLessThan(y);
  await page.getByRole('textbox', { name: 'Text' }).focus();
  await page.keyboard.press('Shift+Tab');
  await page.keyboard.press('Shift+Tab');
  expect(await takeReports(page)).toEqual([]);
  await slider.tap({ position: { x: 200, y: 22 } });
  expect(await takeReports(page)).toEqual([['Size', 6]]);
});

test('a menu and the chosen option have grounds of their own', async ({ visit }) => {
  const page = await visit('ios', 'controls.html?sample=page-controls');
  await page.getByRole('radio', { name: 'Left' }).tap();
  await page.getByRole('button', { name: 'More options' }).tap();
  const grounds = await page
    .locator('.page-choice:has(:checked), [popover]:popover-open')
    .evaluateAll((elements) => elements.map((each) => getComputedStyle(each).backgroundColor));
  const opaque = expect.stringMatching(/^rgb\(/);
  expect(grounds).toEqual([opaque, opaque]);
});

test('the menu of a panel brings settings, and resets them', async ({ visit }) => {
  const page = await visit('ios', 'controls.html?sample=page-controls');
  const gap = page.getByRole('spinbutton', { name: 'Gap' });
  const press = async (role: 'menuitem' | 'menuitemcheckbox', name: string) => {
    await page.getByRole('button', { name: 'More options' }).tap();
    await page.getByRole(role, { name }).tap();
    await page.keyboard.press('Escape');
  };
  expect(await gap.count()).toBe(0);
  await press('menuitemcheckbox', 'Gap');
  await gap.fill('3');
  await gap.fill('');
  expect(await gap.count()).toBe(1);
  await gap.fill('4');
  await press('menuitemcheckbox', 'Gap');
  expect(await gap.count()).toBe(0);
  expect((await takeReports(page)).at(-1)).toEqual(['Gap', undefined]);
});

test('gradients and pairs of colours are chosen on pages of their own', async ({ visit }) => {
  const page = await visit('ios', 'controls.html?sample=page-controls');
  await page.getByRole('tab', { name: 'Solid' }).focus();
  await page.keyboard.press('ArrowRight');
  await page.getByRole('button', { name: 'Dusk' }).tap();
  await page.getByRole('slider', { name: 'Position 1' }).focus();
  await page.keyboard.press('ArrowRight');
  expect(await findAllBarriers(page)).toEqual([]);
  await page.getByRole('tab', { name: 'Duotone' }).tap();
  await page.getByRole('button', { name: 'Shore' }).tap();
  expect(await takeReports(page)).toEqual([
    ['Gradient', 'linear-gradient(135deg,#1f7f9b 0%,#f2e3c6 100%)'],
    ['Gradient', 'linear-gradient(135deg,#1f7f9b 1%,#f2e3c6 100%)'],
    ['Duotone', ['#123d4a', '#f2e3c6']],
  ]);
  expect(await findAllBarriers(page)).toEqual([]);
});
