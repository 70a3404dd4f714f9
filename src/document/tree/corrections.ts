import type { Block } from '@/content';
import { isShallowEqualArrays } from '@/platform';

/**
 * What a view made of a block by itself, by the block as it was before. Blocks are never changed in
 * place, so this holds for as long as anybody has the former one: a post that wasn't told of the
 * correction, or its history.
 */
const corrected = new WeakMap<Block, Block>();

export function noteCorrection(former: Block, block: Block): void {
  // A correction may be taken back by the next one: the way always ends at the latest.
  corrected.delete(block);
  corrected.set(former, block);
}

/** The block with all that views have corrected in it since. */
export function withCorrection(block: Block): Block {
  let latest = block;
  for (let next = corrected.get(latest); next; next = corrected.get(latest)) latest = next;
  return latest;
}

/** A post as the canvas shows it; the same list when views had nothing to correct. */
export function withCorrections(blocks: readonly Block[]): readonly Block[] {
  const shown = blocks.map(withCorrection);
  return isShallowEqualArrays(shown, blocks) ? blocks : shown;
}
