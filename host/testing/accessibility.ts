import { createRequire } from 'node:module';
import type { Page } from 'playwright-core';

const script = createRequire(import.meta.url).resolve('axe-core/axe.min.js');

/**
 * What a screen reader would stumble over in the element, such as "button-name #undo". Contrast isn't
 * looked at: some colours are given.
 */
export async function findBarriers(page: Page, selector = 'body'): Promise<readonly string[]> {
  await page.addScriptTag({ path: script });
  return page.evaluate(async (selector) => {
    const { axe } = window as any;
    const rules = {
      'color-contrast': { enabled: false },
      // Spoken texts have commas between their parts.
      'label-content-name-mismatch': { enabled: false },
    };
    const { violations } = await axe.run(selector, { rules });
    return violations.flatMap(({ id, nodes }: any) =>
      nodes.map(({ target }: any) => `${id} ${target}`),
    );
  }, selector);
}
