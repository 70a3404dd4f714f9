import equal from 'fast-deep-equal';
import { getBlockType, getDefaultBlockName, registeredType } from '../registry/lookups';
import type { Attributes } from './attributes';
import { type Block, createClientId } from './block';
import { getForeignEntries, withForeignEntries } from './foreign-entries';

/**
 * The attributes that the type declares, those without a value at their defaults, and what else the
 * comment of a block of this type said.
 */
export function sanitizeBlockAttributes(name: string, attributes: Attributes): Attributes {
  const type = registeredType(name);
  const sanitized: Record<string, unknown> = {};
  for (const [key, definition] of Object.entries(type.attributes)) {
    // Values are never copied: a default list or record is later recognised by its identity.
    const value = attributes[key] === undefined ? definition.default : attributes[key];
    if (value !== undefined) sanitized[key] = value;
  }
  return withForeignEntries(type, sanitized, getForeignEntries(name, attributes));
}

/** Makes a block around inner blocks, which keep their client ids. */
export function createBlock(
  name: string,
  attributes: Attributes = {},
  innerBlocks: readonly Block[] = [],
): Block {
  return {
    clientId: createClientId(),
    name,
    isValid: true,
    attributes: sanitizeBlockAttributes(name, attributes),
    innerBlocks,
  };
}

type Clone = (block: Block, attributes?: Attributes, innerBlocks?: readonly Block[]) => Block;

function createClone(keep: (name: string, attributes: Attributes) => Attributes): Clone {
  const clone: Clone = (block, attributes, innerBlocks) => ({
    ...block,
    clientId: createClientId(),
    attributes: keep(block.name, { ...block.attributes, ...attributes }),
    innerBlocks: innerBlocks ?? block.innerBlocks.map((inner) => clone(inner)),
  });
  return clone;
}

/**
 * Copies a block with fresh client ids all the way down. A given inner list replaces the block's
 * own.
 */
export const cloneBlock = createClone((_name, attributes) => attributes);

/** Copies a block like `cloneBlock`, but leaves out attributes that the types don't declare. */
export const cloneSanitizedBlock = createClone(sanitizeBlockAttributes);

/**
 * Whether a block is still like a new one of its type, so that nothing is lost when it is removed. One
 * with inner blocks, or with HTML that couldn't be read, never is.
 */
export function isUnmodifiedBlock({ name, isValid, attributes, innerBlocks }: Block): boolean {
  const type = getBlockType(name);
  if (!type || !isValid || innerBlocks.length || getForeignEntries(name, attributes)) return false;
  return Object.entries(type.attributes).every(([key, definition]) =>
    equal(attributes[key], definition.default),
  );
}

export function isUnmodifiedDefaultBlock(block: Block): boolean {
  return block.name === getDefaultBlockName() && isUnmodifiedBlock(block);
}
