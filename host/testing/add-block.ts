import type { Editor } from './editor';

/** Adds a block from the list, by touch and by its name. */
export async function addBlock({ page, button, press }: Editor, name: string): Promise<void> {
  await press('Add block');
  const tile = button(`${name} block`);
  await tile.scrollIntoViewIfNeeded();
  // A tile that comes to where the finger has just been ignores it for a moment.
  await page.waitForTimeout(400);
  await tile.tap();
}
