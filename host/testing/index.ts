import type { Browser, Page } from 'playwright-core';
import { test as plainTest } from 'vitest';
import type { Phone } from '@/platform/device';
import type { HostProps } from '@/startup';
import { createEditor, type Editor } from './editor';
import { launchBrowser, openPhone } from './open-phone';

export { block, heading, list, p, post } from '@/testing';
export type { Editor } from './editor';

export const phones: readonly Phone[] = ['ios', 'android'];

interface Phones {
  readonly browser: Browser;
  /** Opens a page of the reference host on a phone, such as `controls.html?sample=button`. */
  readonly visit: (phone: Phone, address?: string) => Promise<Page>;
  /** Opens a post in the editor; without one, the editor waits for `start`. */
  readonly open: (phone: Phone, post?: string, props?: HostProps) => Promise<Editor>;
}

/**
 * A test that gets phones: `test('…', async ({ open }) => { const editor = await open('ios', post); … })`.
 * They are closed after it, and an error that nobody caught on one of them fails it.
 */
export const test = plainTest.extend<Phones>({
  browser: [
    // biome-ignore lint/correctness/noEmptyPattern: the test tool reads what a fixture needs from here.
    async ({}, use) => {
      const browser = await launchBrowser();
      await use(browser);
      await browser.close();
    },
    { scope: 'worker' },
  ],
  visit: async ({ browser }, use) => {
    const pages: Page[] = [];
    const errors: Error[] = [];
    await use(async (phone, address) => {
      const page = await openPhone(browser, phone, address);
      pages.push(page);
      page.on('pageerror', (error) => errors.push(error));
      return page;
    });
    await Promise.all(pages.map((page) => page.context().close()));
    if (errors.length) throw new AggregateError(errors, errors.join('\n'));
  },
  open: ({ visit }, use) =>
    use(async (phone, post, props) => {
      const editor = createEditor(await visit(phone));
      if (post !== undefined) await editor.start(post, props);
      return editor;
    }),
});
