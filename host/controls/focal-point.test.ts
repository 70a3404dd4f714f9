/*
 * Sets the focal point of a picture by finger and by keyboard and checks that nothing is reported
 * before it is applied. It also counts how often the host hears that the hint was shown.
 */
import { expect } from 'vitest';
import { phones, test } from '../testing';
import { findBarriers } from '../testing/barriers';
import { drag } from '../testing/finger';
import { press } from '../testing/press';

test.for(phones)('a focal point is dragged, typed and applied on %s', async (phone, { visit }) => {
  const page = await visit(phone, 'controls.html?sample=focal-point');
  const hint = page.getByText('Drag to adjust focal point');
  await press(page, 'Media');
  for (const kind of ['Film', 'Picture']) {
    await press(page, kind);
    // For the picture it is enough that the hint exists, visible or not.
    await hint.waitFor({ state: kind === 'Film' ? 'visible' : 'attached' });
    // Goes back from the film alone, so that the picture is open for the rest.
    if (kind === 'Film') await press(page, 'Go back');
  }
  const media = page.getByTestId('focal-point');
  await media.click({ trial: true });
  expect(await findBarriers(page)).toEqual([]);
  const { x, y, width, height } = (await media.boundingBox())!;
  // Ends at an eighth of the width, 12.5%, which is shown as 13, and 50 pixels below the picture,
  // which is held at 100.
  await drag(page, { from: [x + width / 2, y + 20], to: [x + width / 8, y + height + 50] });
  const fields = page.getByRole('textbox');
  await expect
    .poll(() => fields.evaluateAll((all) => all.map((field) => (field as HTMLInputElement).value)))
    .toEqual(['13', '100']);

  await fields.last().fill('33');
  await fields.last().blur();
  expect(await page.evaluate(() => controls.reports)).toEqual([]);
  await press(page, 'Apply');
  await expect
    .poll(() => page.evaluate(() => controls.reports))
    .toEqual([{ x: '0.13', y: '0.33' }]);
  const told = () =>
    page.evaluate(
      () => host.calls.filter(({ name }) => name === 'setFocalPointPickerTooltipShown').length,
    );
  expect(await told()).toBe(1);
});
