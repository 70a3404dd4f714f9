import type { Page } from 'playwright-core';
import { test as plainTest } from 'vitest';
import type { Phone } from '@/platform/device';
import type { HostProps } from '@/startup';
import { createEditor, type Editor } from './editor';
import { closeBrowser, launchPage, openPhone } from './open-phone';

export { block, heading, list, p, post } from '@/testing';
export type { Editor } from './editor';

export const phones: readonly Phone[] = ['ios', 'android'];

interface Fixtures {
  /**
   * The page of all tests of a worker. Each loads it anew, which takes a fifth of the time that a new
   * page would.
   */
  readonly browser: { page?: Page };
  /** Opens a page of the reference host on a phone, such as `controls.html?sample=button`. */
  readonly visit: (phone: Phone, address?: string) => Promise<Page>;
  /** Opens a post in the editor; without one, the editor waits for `start`. */
  readonly open: (phone: Phone, post?: string, props?: HostProps) => Promise<Editor>;
}

/**
 * A test that gets a phone: `test('…', async ({ open }) => { const editor = await open('ios', post); … })`.
 * An error that nobody caught on the phone fails it.
 */
export const test = plainTest.extend<Fixtures>({
  browser: [
    // biome-ignore lint/correctness/noEmptyPattern: the test tool reads what a fixture needs from here.
    async ({}, use) => {
      const browser: Fixtures['browser'] = {};
      await use(browser);
      if (browser.page) await closeBrowser(browser.page);
    },
    { scope: 'worker' },
  ],
  visit: async ({ browser, task }, use) => {
    browser.page ??= await launchPage();
    const { page } = browser;
    const errors: Error[] = [];
    const keep = (error: Error) => errors.push(error);
    page.on('pageerror', keep);
    await use(async (phone, address) => {
      await openPhone(page, phone, address);
      return page;
    });
    page.off('pageerror', keep);
    await page.unrouteAll();
    if (task.result?.state === 'fail' || errors.length) {
      // What a test still does that ran out of time must not reach the next one.
      browser.page = undefined;
      await closeBrowser(page);
    }
    if (errors.length) throw new AggregateError(errors, errors.join('\n'));
  },
  open: ({ visit }, use) =>
    use(async (phone, post, props) => {
      const editor = createEditor(await visit(phone));
      if (post !== undefined) await editor.start(post, props);
      return editor;
    }),
});
