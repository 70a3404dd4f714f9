import { type Block, rawHandler } from '@/content';

/** What the blocks' menu has copied or cut last, as it would stand in a post. */
let copied: string | undefined;
let parsed: { readonly text: string; readonly blocks: readonly Block[] } | undefined;

export const getClipboard = (): string | undefined => copied;

export function setClipboard(text: string | undefined): void {
  copied = text;
}

/** The same records at each call: who inserts them makes clones. */
export function getCopiedBlocks(): readonly Block[] {
  if (!copied) return [];
  if (parsed?.text !== copied) parsed = { text: copied, blocks: rawHandler({ HTML: copied }) };
  return parsed.blocks;
}
