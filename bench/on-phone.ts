import type { Page } from 'playwright-core';
import type { Phone } from '@/platform/device';
import { openPhone } from '../host/testing/open-phone';

/**
 * Measures in the built reference host, in Chromium at phone size:
 *
 *     await onPhone('android', async (page) => {
 *       const open = (post: string) => page.evaluate(async (initialData) => {
 *         const start = performance.now();
 *         await host.start({ initialData });
 *         return performance.now() - start;
 *       }, post);
 *       await compareFigures({ 'long post': () => open(long), 'short post': () => open('') }, { atMost: 2 });
 *     });
 *
 * For files named `….browser.bench.ts`.
 */
export async function onPhone(phone: Phone, measure: (page: Page) => Promise<unknown>) {
  const page = await openPhone(phone);
  try {
    await measure(page);
  } finally {
    await page.context().browser()?.close();
  }
}

/** Reads what the page's main thread has worked so far, in milliseconds, and what it holds. */
export async function createMeter(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  async function read(name: string) {
    const { metrics } = await session.send('Performance.getMetrics');
    return metrics.find((metric) => metric.name === name)!.value;
  }
  return {
    readWork: async () => (await read('TaskDuration')) * 1000,
    async readMegabytes() {
      await session.send('HeapProfiler.collectGarbage');
      return (await read('JSHeapUsedSize')) / 1e6;
    },
  };
}
