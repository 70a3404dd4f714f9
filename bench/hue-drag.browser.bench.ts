// A finger on the colour picker of a block: the block follows, and nothing else is drawn again.
import { theme } from '../host/site/theme';
import { drag } from '../host/testing/finger';
import { median, report } from './measure';
import { createMeter, onPhone } from './on-phone';

const texts = Array.from({ length: 100 }, (_, index) => `<p>Text ${index}</p>`);
const post = texts.map((html) => `<!-- qz:paragraph -->\n${html}\n<!-- /qz:paragraph -->`);

await onPhone('android', async (page) => {
  const { readWork } = await createMeter(page);
  await page.evaluate((props) => host.start(props), { ...theme, initialData: post.join('\n\n') });
  await page.getByText('Text 2', { exact: true }).tap();
  for (const name of ['Open Settings', /^Text,/, 'Custom'])
    await page.getByRole('button', { name }).tap();
  const bar = page.getByRole('slider', { name: 'Hue' });
  await bar.click({ trial: true });
  const { x, y, width, height } = (await bar.boundingBox())!;
  const middle = y + height / 2;

  /** The texts that have changed since then. */
  const changed = await page.getByLabel('block-list').evaluateHandle((list) => {
    const found = new Set<string | null>();
    new MutationObserver((changes) => {
      for (const { target } of changes) {
        const element = target instanceof Element ? target : target.parentElement!;
        const text = element.closest('[role=textbox]');
        for (const { textContent } of text ? [text] : element.querySelectorAll('[role=textbox]'))
          found.add(textContent);
      }
    }).observe(list, { attributes: true, characterData: true, childList: true, subtree: true });
    return found;
  });

  const steps = 12;
  const samples: number[] = [];
  for (let round = 0; round < 15; round++) {
    const before = await readWork();
    await drag(page, { from: [x, middle], to: [x + width, middle] });
    samples.push(((await readWork()) - before) / steps);
  }
  report('a step over the hue bar, in ms', median(samples), 16);
  report('texts drawn again', await changed.evaluate(({ size }) => size), 1);
});
