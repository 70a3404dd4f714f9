import { applyFilters, attempt } from '@/platform';
import type { Block } from '../blocks/block';
import type { BlockType } from '../blocks/block-type';
import { isUnmodifiedBlock } from '../blocks/create-block';
import { getBlockType, getBlockTypes } from '../registry/lookups';
import {
  asBlocks,
  findTransform,
  getBlockTransforms,
  type NamedTransform,
} from './block-transforms';
import { handDownEntries } from './hand-down-entries';
import type { Made } from './transform';

declare module '@/platform/hooks' {
  interface HookTypes {
    /** Runs for each block that a transform made of others; may replace it. */
    'blocks.switchToBlockType.transformedBlock': (
      result: Block,
      sources: readonly Block[],
      index: number,
      results: readonly Block[],
    ) => Block;
  }
}

/** The target that stands for taking a container away from around its blocks. */
const unwrap = '*';

type Blocks = readonly Block[];
type Switch = NamedTransform<'block'>;

const attributesOf = (blocks: Blocks) => blocks.map(({ attributes }) => attributes);

/**
 * Whether a transform accepts the blocks. One for several blocks gets lists, also when there is
 * only one block.
 */
function matches(transform: Switch, sources: Blocks): boolean {
  if (transform.isMultiBlock) return transform.isMatch?.(attributesOf(sources), sources) ?? true;
  const [source] = sources;
  return sources.length === 1 && (transform.isMatch?.(source.attributes, source) ?? true);
}

const switchesOf = (direction: 'from' | 'to', name: string): readonly Switch[] =>
  getBlockTransforms(direction, name).filter((transform) => transform.type === 'block');

function findSwitch(sources: Blocks, target: string): Switch | undefined {
  // The attributes of an invalid block don't hold all that its HTML does.
  if (!sources.every(({ isValid }) => isValid)) return undefined;
  const sourceName = sources[0].name;
  const sameType = sources.every(({ name }) => name === sourceName);
  const own = sameType
    ? findTransform(
        switchesOf('to', sourceName),
        (transform) => transform.blocks.includes(target) && matches(transform, sources),
      )
    : undefined;
  if (own || target === unwrap) return own;
  return findTransform(
    switchesOf('from', target),
    (transform) =>
      (transform.blocks.includes('*') ||
        sources.every(({ name }) => transform.blocks.includes(name))) &&
      matches(transform, sources),
  );
}

function convert(transform: Switch, sources: Blocks): Made {
  if (transform.isMultiBlock)
    return transform.__experimentalConvert
      ? transform.__experimentalConvert(sources)
      : transform.transform?.(
          attributesOf(sources),
          sources.map(({ innerBlocks }) => innerBlocks),
        );
  const [source] = sources;
  return transform.__experimentalConvert
    ? transform.__experimentalConvert(source)
    : transform.transform?.(source.attributes, source.innerBlocks);
}

function run(transform: Switch, sources: Blocks): Blocks {
  const results = asBlocks(attempt(() => convert(transform, sources)));
  return results.every((block) => block && getBlockType(block.name)) ? results : [];
}

/**
 * The inner blocks that a transform has left out, because it takes no second parameter. They are
 * put behind its result, or their content would be lost.
 */
function leftOver({ transform, __experimentalConvert }: Switch, sources: Blocks): Blocks {
  if (__experimentalConvert || !transform || transform.length > 1) return [];
  return sources
    .flatMap(({ innerBlocks }) => innerBlocks)
    .filter((block) => !isUnmodifiedBlock(block));
}

/** What the invalid blocks were read from, at any depth. */
const getUnreadable = (blocks: Blocks): readonly unknown[] =>
  blocks.flatMap(({ isValid, innerBlocks, __unstableBlockSource }) =>
    isValid ? getUnreadable(innerBlocks) : [__unstableBlockSource],
  );

/**
 * Whether invalid blocks have come through whole. A transform that makes something else of their
 * attributes or inner blocks would lose the rest of their content.
 */
function keepsUnreadable(sources: Blocks, results: Blocks): boolean {
  const unreadable = getUnreadable(sources);
  if (!unreadable.length) return true;
  const kept = new Set(getUnreadable(results));
  return unreadable.every((source) => kept.has(source));
}

/** Copies a block for transforms and filters, which may change what they get. */
function copy(block: Block): Block {
  return {
    ...block,
    attributes: { ...block.attributes },
    innerBlocks: block.innerBlocks.map(copy),
  };
}

/**
 * Turns blocks into others of the type `name`, or with "*" a container into what it holds. Null when no
 * transform does that.
 */
export function switchToBlockType(blocks: Block | Blocks, name: string): Blocks | null {
  const sources = (Array.isArray(blocks) ? blocks : [blocks]).map(copy) as Blocks;
  if (!sources.length) return null;

  let transform = findSwitch(sources, name);
  let results = transform ? run(transform, sources) : [];
  if (!transform && name !== unwrap) {
    // A container may hold nothing but blocks of the wanted type.
    transform = findSwitch(sources, unwrap);
    const inner = transform ? run(transform, sources) : [];
    if (inner.every((block) => block.name === name)) results = inner;
  }
  if (!transform || !results.length) return null;
  if (name !== unwrap && !results.some((block) => block.name === name)) return null;

  const made = results.map((result, index) =>
    applyFilters('blocks.switchToBlockType.transformedBlock', result, sources, index, results),
  );
  const switched = [...made, ...leftOver(transform, sources)];
  return keepsUnreadable(sources, switched) ? handDownEntries(sources, switched) : null;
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
