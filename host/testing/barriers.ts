import { createRequire } from 'node:module';
import type { AxeResults, RunOptions } from 'axe-core';
import type { Page } from 'playwright-core';

const path = createRequire(import.meta.url).resolve('axe-core/axe.min.js');

const options: RunOptions = {
  resultTypes: ['violations'],
  rules: {
    // The pale greys of titles and explanations are the design's own.
    'color-contrast': { enabled: false },
    // A row is read with its value: "Width, Wide".
    'label-content-name-mismatch': { enabled: false },
  },
};

/** What keeps people with a screen reader from using the sheet that is open. */
export async function findBarriers(page: Page): Promise<readonly string[]> {
  await page.addScriptTag({ path });
  const { violations } = await page.evaluate(
    (options): Promise<AxeResults> => (window as any).axe.run('[aria-modal]', options),
    options,
  );
  return violations.flatMap(({ help, nodes }) => nodes.map(({ html }) => `${help}: ${html}`));
}
