import { getBlockType } from '../registry/lookups';
import type { Attributes } from './attributes';
import type { Block } from './block';
import type { BlockType } from './block-type';
import { createClientId } from './client-id';

/** A name gives its registered type; a type is taken as it is. */
export function normalizeBlockType(nameOrType: string | BlockType): BlockType | undefined {
  return typeof nameOrType === 'string' ? getBlockType(nameOrType) : nameOrType;
}

/** For where a type must be there. */
export function registeredType(name: string): BlockType {
  const type = getBlockType(name);
  if (!type) throw new Error(`No block type is registered as "${name}".`);
  return type;
}

/** The attributes that the type declares, those without a value at their defaults. */
export function __experimentalSanitizeBlockAttributes(
  name: string,
  attributes: Attributes,
): Attributes {
  const sanitized: Record<string, unknown> = {};
  for (const [key, schema] of Object.entries(registeredType(name).attributes)) {
    // Values are never copied: a default list or record is later recognised by its identity.
    const value = attributes[key] === undefined ? schema.default : attributes[key];
    if (value !== undefined) sanitized[key] = value;
  }
  return sanitized;
}

/** Takes the inner blocks as they stand, client ids included. */
export function createBlock(
  name: string,
  attributes: Attributes = {},
  innerBlocks: readonly Block[] = [],
): Block {
  return {
    clientId: createClientId(),
    name,
    isValid: true,
    attributes: __experimentalSanitizeBlockAttributes(name, attributes),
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

/** A copy with fresh client ids all the way down; a given inner list replaces the block's own. */
export const cloneBlock = createClone((_name, attributes) => attributes);

/** The same without the attributes that the types don't declare. */
export const __experimentalCloneSanitizedBlock = createClone(__experimentalSanitizeBlockAttributes);
