import type { Attributes, Block } from '@/content';
import { isShallowEqualArrays } from '@/platform';
import { emptyList } from '../lists';
import { LongList, Positions } from './long-list';
import { PersistentMap } from './persistent-map';

/** A block without its attributes and inner blocks. */
export type BlockRecord = Omit<Block, 'attributes' | 'innerBlocks'>;

/**
 * The blocks of a post, by client id. A container is named by its client id, the top level by the
 * empty text.
 */
export interface Document {
  /** Every block at any depth. */
  readonly byClientId: PersistentMap<BlockRecord>;
  readonly attributes: PersistentMap<Attributes>;
  /** The client ids in each container; absent for a block that never had inner blocks. */
  readonly order: PersistentMap<LongList<string>>;
  /** Each block's container. A block that was received but not placed has none. */
  readonly parents: PersistentMap<string>;
  /**
   * Every block with its inner blocks in it, under its client id: a new object exactly when
   * something in it changed. The inner blocks of a controlled container aren't part of its own
   * entry; they and those of the top level are lists of their own (`listKey`).
   */
  readonly tree: PersistentMap<Block | LongList<Block>>;
  /** How many blocks there are of each type. */
  readonly counts: Readonly<Record<string, number>>;
  /** Containers whose inner blocks belong to another entity, like those of a reusable block. */
  readonly controlledInnerBlocks: Readonly<Record<string, boolean>>;
  /** Makes finding an index quick, and no more; shared by all versions. */
  readonly positions: Positions;
}

export const createDocument = (): Document => ({
  byClientId: PersistentMap.of(),
  attributes: PersistentMap.of(),
  order: PersistentMap.of(),
  parents: PersistentMap.of(),
  tree: PersistentMap.of([['', LongList.empty]]),
  counts: {},
  controlledInnerBlocks: {},
  positions: new Positions(),
});

/** Where the tree holds a container's inner blocks when they aren't in the container's own entry. */
export const listKey = (container: string) => container && `controlled||${container}`;

/** The blocks in a container, or at the top level. */
export function blocksIn(
  { tree, controlledInnerBlocks }: BlocksByContainer,
  container: string,
): readonly Block[] {
  const entry = tree.get(controlledInnerBlocks[container] ? listKey(container) : container);
  if (!entry) return emptyList;
  return entry instanceof LongList ? entry.items : entry.innerBlocks;
}

/** A document, or one that is being changed. */
interface BlocksByContainer {
  readonly tree: { get(key: string): Block | LongList<Block> | undefined };
  readonly controlledInnerBlocks: Document['controlledInnerBlocks'];
}

/**
 * Corrections that views have made by themselves, by the block as it was before. Blocks are never
 * changed in place, so this holds for as long as anybody has the former one: a post that wasn't
 * told of the correction, or its history.
 */
const corrected = new WeakMap<Block, Block>();

export function noteCorrection(former: Block, block: Block): void {
  // The next correction may take this one back: following them always ends at the latest.
  corrected.delete(block);
  corrected.set(former, block);
}

/** The block with all that views have corrected in it since. */
export function withCorrection(block: Block): Block {
  let latest = block;
  for (let next = corrected.get(latest); next; next = corrected.get(latest)) latest = next;
  return latest;
}

/**
 * The blocks of a post as the canvas shows them; the identical list when views had nothing to
 * correct.
 */
export function withCorrections(blocks: readonly Block[]): readonly Block[] {
  const shown = blocks.map(withCorrection);
  return isShallowEqualArrays(shown, blocks) ? blocks : shown;
}
