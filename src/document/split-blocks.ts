import type { Attributes, Block } from '@/content';

type Split = readonly [first: Attributes, whole: Block];

/** By the attributes of the second of two blocks that were made of one. */
const splits = new WeakMap<Attributes, Split>();

/**
 * Notes what two blocks were made of. Joining their texts may give something else: a heading below an
 * empty paragraph becomes a paragraph, and one paragraph of a list item becomes two.
 */
export function noteSplit(whole: Block, [first, second]: readonly Block[]): void {
  splits.set(second.attributes, [first.attributes, whole]);
}

/** The block that two blocks were made of, while nobody has changed either. */
export function findWhole(first: Block, second: Block): Block | undefined {
  const [attributes, whole] = splits.get(second.attributes) ?? [];
  return attributes === first.attributes ? whole : undefined;
}
