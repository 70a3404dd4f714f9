import type { Page } from 'playwright-core';

/** Adds a block from the list, by touch and by its name. */
export async function addBlock(page: Page, name: string): Promise<void> {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await button('Add block').tap();
  const tile = button(`${name} block`);
  await tile.scrollIntoViewIfNeeded();
  // A tile that comes to where the finger has just been ignores it for a moment.
  await page.waitForTimeout(400);
  await tile.tap();
}
