import type { Locator } from 'playwright-core';
import { expect } from 'vitest';

/**
 * Closes a sheet by a tap on what lies behind its upper end; `content` is anything in it. While the
 * sheet slides in, such a tap counts as the second one on what has opened it: then one more closes it.
 */
export async function leaveSheet(content: Locator): Promise<void> {
  async function isClosed() {
    const isGone = (await content.count()) === 0;
    if (!isGone) await content.page().touchscreen.tap(150, 70);
    return isGone;
  }
  await expect.poll(isClosed, { interval: 700, timeout: 30_000 }).toBe(true);
}
