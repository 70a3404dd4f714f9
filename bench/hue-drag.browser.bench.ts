// A finger on the colour picker of a block: the block follows, and nothing else is drawn again.

import { p, post } from '@/testing';
import { theme } from '../host/site/theme';
import { drag, dragSteps } from '../host/testing/finger';
import { report } from './measure';
import { countCalls, onPhone, typeLetters, watchTexts } from './on-phone';

const texts = Array.from({ length: 100 }, (_, index) => p(`Text ${index} of a post`));

await onPhone('android', async (page) => {
  const readCalls = await countCalls(page);
  await page.evaluate((props) => host.start(props), { ...theme, initialData: post(...texts) });
  const forLetter = await typeLetters(page, 'Text 2 of', readCalls);
  for (const name of ['Open Settings', /^Text,/, 'Custom'])
    await page.getByRole('button', { name }).tap();
  const bar = page.getByRole('slider', { name: 'Hue' });
  await bar.click({ trial: true });
  const { x, y, width, height } = (await bar.boundingBox())!;
  const middle = y + height / 2;

  // Once the list has scrolled the block above the sheet.
  await page.waitForTimeout(1000);
  const countRedrawn = await watchTexts(page);
  const before = await readCalls();
  await drag(page, { from: [x, middle], to: [x + width, middle] });
  const forStep = ((await readCalls()) - before) / dragSteps;
  report('calls for a step over the hue bar / for a letter', forStep / forLetter, 5);
  report('texts drawn again', await countRedrawn(), 1);
});
