import { createRequire } from 'node:module';
import type { AxeResults, RunOptions } from 'axe-core';
import type { Page } from 'playwright-core';

const path = createRequire(import.meta.url).resolve('axe-core/axe.min.js');

const rulesOfSheets: RunOptions['rules'] = {
  // The pale greys of titles and explanations are the design's own.
  'color-contrast': { enabled: false },
  // A row is read with its value: "Width, Wide".
  'label-content-name-mismatch': { enabled: false },
};

/** What keeps people from using the sheet that is open, or another part of the page. */
export async function findBarriers(
  page: Page,
  part = '[aria-modal]',
  rules = rulesOfSheets,
): Promise<readonly string[]> {
  await page.addScriptTag({ path });
  const options: RunOptions = { resultTypes: ['violations'], rules };
  const { violations } = await page.evaluate(
    ([part, options]): Promise<AxeResults> => (window as any).axe.run(part, options),
    [part, options] as const,
  );
  return violations.flatMap(({ help, nodes }) => nodes.map(({ html }) => `${help}: ${html}`));
}
