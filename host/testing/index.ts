import type { Page } from 'playwright-core';
import { test as plainTest } from 'vitest';
import type { Phone } from '@/platform/device';
import { openPhone } from './open-phone';

export const phones: readonly Phone[] = ['ios', 'android'];

/**
 * A test that gets phones: `test('…', async ({ open }) => { const page = await open('ios'); … })`.
 * They are closed after it, and an error that nobody caught on one of them fails it.
 */
export const test = plainTest.extend<{ open: (phone: Phone, address?: string) => Promise<Page> }>({
  // biome-ignore lint/correctness/noEmptyPattern: the test tool reads what a fixture needs from here.
  open: async ({}, use) => {
    const pages: Page[] = [];
    const errors: Error[] = [];
    await use(async (phone, address) => {
      const page = await openPhone(phone, address);
      pages.push(page);
      page.on('pageerror', (error) => errors.push(error));
      return page;
    });
    await Promise.all(pages.map((page) => page.context().browser()?.close()));
    if (errors.length) throw new AggregateError(errors, errors.join('\n'));
  },
});
