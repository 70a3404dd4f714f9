import equal from 'fast-deep-equal';
import { getBlockType, getDefaultBlockName } from '../registry/lookups';
import type { Block } from './block';

/**
 * Whether a block is still like a fresh one of its type, so that it may go without a loss. One
 * that holds inner blocks, or HTML that couldn't be read, never is.
 */
export function isUnmodifiedBlock({ name, isValid, attributes, innerBlocks }: Block): boolean {
  const type = getBlockType(name);
  if (!type || !isValid || innerBlocks.length) return false;
  return Object.entries(type.attributes).every(([key, schema]) =>
    equal(attributes[key], schema.default),
  );
}

export function isUnmodifiedDefaultBlock(block: Block): boolean {
  return block.name === getDefaultBlockName() && isUnmodifiedBlock(block);
}
