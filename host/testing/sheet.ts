import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';
import { findResting } from './hold';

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

/** Goes through a sheet by the names of its rows and buttons. It is as high as each of its pages. */
export async function chooseInSheet(page: Page, ...names: readonly string[]): Promise<void> {
  for (const name of names) {
    const choice = page
      .getByRole('button', { name, exact: true })
      .or(page.getByText(name, { exact: true }))
      .first();
    await findResting(choice);
    await choice.tap();
  }
}
