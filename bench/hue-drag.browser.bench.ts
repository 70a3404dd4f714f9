// A finger on the colour picker of a block: the block follows, and nothing else is drawn again.

import { p, post } from '@/testing';
import { theme } from '../host/site/theme';
import { drag } from '../host/testing/finger';
import { report } from './measure';
import { createMeter, onPhone, watchTexts } from './on-phone';

const texts = Array.from({ length: 100 }, (_, index) => p(`Text ${index}`));

await onPhone('android', async (page) => {
  const { readWork } = await createMeter(page);
  await page.evaluate((props) => host.start(props), { ...theme, initialData: post(...texts) });
  await page.getByText('Text 2', { exact: true }).tap();
  for (const name of ['Open Settings', /^Text,/, 'Custom'])
    await page.getByRole('button', { name }).tap();
  const bar = page.getByRole('slider', { name: 'Hue' });
  await bar.click({ trial: true });
  const { x, y, width, height } = (await bar.boundingBox())!;
  const middle = y + height / 2;

  // Once the list has scrolled the block above the sheet.
  await page.waitForTimeout(1000);
  const countRedrawn = await watchTexts(page);
  const steps = 12;
  const samples: number[] = [];
  for (let round = 0; round < 15; round++) {
    const before = await readWork();
    await drag(page, { from: [x, middle], to: [x + width, middle] });
    samples.push(((await readWork()) - before) / steps);
  }
  // Whatever else the machine does only adds to it.
  report('a step over the hue bar, in ms', Math.min(...samples), 16);
  report('texts drawn again', await countRedrawn(), 1);
});
