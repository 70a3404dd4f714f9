import { applyFilters } from '@/platform';
import type { Block } from '../blocks/block';
import type { BlockTransform, BlockType } from '../blocks/block-type';
import { isUnmodifiedBlock } from '../blocks/unmodified';
import { getBlockType, getBlockTypes } from '../registry/lookups';
import { findTransform, getBlockTransforms } from './block-transforms';

/** The target that stands for taking a container away from around its blocks. */
const unwrap = '*';

type Blocks = readonly Block[];

/** A transform of several blocks gets lists, also when there is only one. */
function matches(transform: BlockTransform, sources: Blocks): boolean {
  if (transform.type !== 'block') return false;
  if (!transform.isMultiBlock && sources.length > 1) return false;
  if (!transform.isMatch) return true;
  return transform.isMultiBlock
    ? transform.isMatch(
        sources.map(({ attributes }) => attributes),
        sources,
      )
    : transform.isMatch(sources[0].attributes, sources[0]);
}

const names = (transform: BlockTransform, name: string) =>
  transform.blocks?.includes(name) ?? false;

function findSwitch(sources: Blocks, target: string): BlockTransform | undefined {
  // The attributes of an invalid block don't hold all that its HTML does.
  if (!sources.every(({ isValid }) => isValid)) return undefined;
  const sourceName = sources[0].name;
  const sameType = sources.every(({ name }) => name === sourceName);
  const own = sameType
    ? findTransform(
        getBlockTransforms('to', sourceName),
        (transform) => names(transform, target) && matches(transform, sources),
      )
    : undefined;
  if (own || target === unwrap) return own;
  return findTransform(
    getBlockTransforms('from', target),
    (transform) =>
      (names(transform, '*') || sources.every(({ name }) => names(transform, name))) &&
      matches(transform, sources),
  );
}

function run(transform: BlockTransform, sources: Blocks): Blocks {
  const { isMultiBlock, __experimentalConvert: convert } = transform;
  let result: Block | Blocks | null | undefined;
  if (convert) result = convert(isMultiBlock ? sources : sources[0]);
  else if (isMultiBlock)
    result = transform.transform?.(
      sources.map(({ attributes }) => attributes),
      sources.map(({ innerBlocks }) => innerBlocks),
    );
  else result = transform.transform?.(sources[0].attributes, sources[0].innerBlocks);
  const results = (Array.isArray(result) ? result : [result]) as Blocks;
  return results.every((block) => block && getBlockType(block.name)) ? results : [];
}

/**
 * A transform without a second parameter has not looked at the inner blocks. They follow what it
 * made, or their content would be gone.
 */
function leftOver({ transform, __experimentalConvert }: BlockTransform, sources: Blocks): Blocks {
  if (__experimentalConvert || !transform || transform.length > 1) return [];
  return sources
    .flatMap(({ innerBlocks }) => innerBlocks)
    .filter((block) => !isUnmodifiedBlock(block));
}

/** What blocks at any depth were read from that couldn't be read for certain. */
const getUnreadable = (blocks: Blocks): readonly unknown[] =>
  blocks.flatMap(({ isValid, innerBlocks, __unstableBlockSource }) =>
    isValid ? getUnreadable(innerBlocks) : [__unstableBlockSource],
  );

/**
 * An unreadable block is whole only as it stands. A transform that makes something else of the
 * attributes or inner blocks of one would lose the rest.
 */
function keepsUnreadable(sources: Blocks, results: Blocks): boolean {
  const unreadable = getUnreadable(sources);
  if (!unreadable.length) return true;
  const kept = new Set(getUnreadable(results));
  return unreadable.every((source) => kept.has(source));
}

/** Transforms and filters may change the blocks that they get, and these are the post's own. */
function copy(block: Block): Block {
  return {
    ...block,
    attributes: { ...block.attributes },
    innerBlocks: block.innerBlocks.map(copy),
  };
}

/**
 * The blocks that take the place of the given ones when these become the type `name`; "*" leaves
 * a container's inner blocks. Null when no transform does it.
 */
export function switchToBlockType(blocks: Block | Blocks, name: string): Block[] | null {
  const sources = (Array.isArray(blocks) ? blocks : [blocks]).map(copy) as Blocks;
  if (!sources.length) return null;

  let transform = findSwitch(sources, name);
  let results = transform ? run(transform, sources) : [];
  if (!transform && name !== unwrap) {
    // A container may come apart into blocks that are all of the wanted type already.
    transform = findSwitch(sources, unwrap);
    const inner = transform ? run(transform, sources) : [];
    if (inner.every((block) => block.name === name)) results = inner;
  }
  if (!transform || !results.length) return null;
  if (name !== unwrap && !results.some((block) => block.name === name)) return null;

  const made = results.map(
    (result, index) =>
      applyFilters(
        'blocks.switchToBlockType.transformedBlock',
        result,
        sources,
        index,
        results,
      ) as Block,
  );
  const switched = [...made, ...leftOver(transform, sources)];
  return keepsUnreadable(sources, switched) ? switched : null;
}

/** The types that the blocks can become together, and "*" when they can be unwrapped. */
export function getPossibleBlockTransformations(blocks: Blocks): readonly (BlockType | '*')[] {
  if (!blocks.length) return [];
  const isReadable = !getUnreadable(blocks).length;
  // Only trying tells what becomes of an unreadable block.
  const canBecome = (name: string) =>
    findSwitch(blocks, name) && (isReadable || switchToBlockType(blocks, name));
  const types = getBlockTypes().filter(({ name }) => canBecome(name));
  return canBecome(unwrap) ? [...types, unwrap] : types;
}
