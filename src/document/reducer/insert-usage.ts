/*
 * Counts inserted blocks by the id of the inserter item they match, in a copy of the usage.
 */
import { type Block, blocksStore } from '@/content';
import { select } from '@/platform';
import type { State } from '../state';

type Usage = State['preferences']['insertUsage'];

/** The inserter item that a block came from, or could have come from. */
function itemIdOf({ name, attributes }: Block): string {
  if (name === 'core/block') return `core/block/${attributes.ref}`;
  const variation = select(blocksStore).getActiveBlockVariation(name, attributes);
  return variation ? `${name}/${variation.name}` : name;
}

export function countInsertions(usage: Usage, blocks: readonly Block[], time: number): Usage {
  const next = { ...usage };
  // Two blocks with the same id in one call add 2, because the second reads the count just
  // written.
  for (const id of blocks.map(itemIdOf)) next[id] = { time, count: (next[id]?.count ?? 0) + 1 };
  return next;
}
