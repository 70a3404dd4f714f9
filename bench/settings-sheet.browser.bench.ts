// The settings of a block: how soon they are there, and what a finger on one of their sliders costs.

import { block, p, post } from '@/testing';
import { theme } from '../host/site/theme';
import { drag, dragSteps } from '../host/testing/finger';
import { median, report } from './measure';
import { countCalls, onPhone, typeLetters, watchTexts } from './on-phone';

const column = (text: string) => block('column', `<div class="qz-block-column">${p(text)}</div>`);
const columns = `<div class="qz-block-columns">${post(column('Left'), column('Right'))}</div>`;
const initialData = post(
  p('First'),
  block('columns', columns),
  ...Array.from({ length: 100 }, (_, index) => p(`Text ${index}`)),
);

await onPhone('android', async (page) => {
  const readCalls = await countCalls(page);
  await page.evaluate((props) => host.start(props), { ...theme, initialData });
  const sheet = page.getByTestId('block-settings-modal');

  // The calls for one letter are the unit of both ratios below, so it is measured before any sheet
  // is open.
  const forLetter = await typeLetters(page, 'First', readCalls);
  // Measured once, so that a tap in the loop needs no search for the button between the two
  // readings of the calls.
  const gear = (await page.getByRole('button', { name: 'Open Settings' }).boundingBox())!;
  const openings: number[] = [];
  for (let round = 0; round < 5; round++) {
    // Started before the tap and awaited after it. Awaiting it here would never end, since no
    // sheet is open yet; it looks in each frame until the sheet's top edge is above the bottom of
    // the window.
    const isInSight = page.evaluate(
      () =>
        new Promise<void>((resolve) => {
          requestAnimationFrame(function look() {
            const sheet = document.querySelector('[data-testid=block-settings-modal]');
            if (sheet && sheet.getBoundingClientRect().top < innerHeight) resolve();
            else requestAnimationFrame(look);
          });
        }),
    );
    const before = await readCalls();
    await page.touchscreen.tap(gear.x + gear.width / 2, gear.y + gear.height / 2);
    await isInSight;
    openings.push((await readCalls()) - before);
    await page.keyboard.press('Escape');
    // A sheet that is still leaving would be found by the next round's look, which would then end
    // before the new one opens.
    await sheet.waitFor({ state: 'detached' });
    // At once, it would be the second tap of a double tap.
    await page.waitForTimeout(500);
  }
  report(
    'calls for the first frame of the settings / for a letter',
    median(openings) / forLetter,
    12,
  );

  await page.getByText('Left', { exact: true }).tap({ force: true });
  await page.getByRole('button', { name: 'Open Settings' }).tap();
  const slider = page.getByTestId('Slider Column 1');
  // A trial makes Playwright wait until the slider is visible, still and uncovered, without
  // clicking it, so the box below is where the finger will find it.
  await slider.click({ trial: true });
  const { x, y, width, height } = (await slider.boundingBox())!;
  // A share of the width becomes a point at half the height: with x 20 and width 300, a share of
  // 0.2 lies at 80.
  const at = (share: number) => [x + share * width, y + height / 2] as const;
  // Once the list has scrolled the block above the sheet.
  await page.waitForTimeout(1000);
  const countRedrawn = await watchTexts(page);
  const before = await readCalls();
  await drag(page, { from: at(0.2), to: at(0.8) });
  const forStep = ((await readCalls()) - before) / dragSteps;
  report('calls for a step on a slider / for a letter', forStep / forLetter, 1.5);
  report('texts drawn again, of the two in the block', await countRedrawn(), 2);
});
