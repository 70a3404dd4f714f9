/*
 * Copies chosen attributes from the source blocks of a transform to one result, leaving the
 * result's own record unchanged.
 */
import type { Block } from '@/content';
import { getAtPath, setImmutably } from '@/document';

/**
 * Carries style attributes over to a block that a transform made: those at the paths of every
 * active support.
 */
export function transformStyles(
  activeSupports: Readonly<Record<string, boolean>>,
  migrationPaths: Readonly<Record<string, readonly (readonly string[])[]>>,
  result: Block,
  source: readonly Block[],
  index: number,
  results: readonly Block[],
): Block {
  const wrapsTheSources = results.length === 1 && result.innerBlocks.length === source.length;
  if (wrapsTheSources) return result;
  // Many to many pairs blocks by index; otherwise the first source serves every result. A result
  // beyond the last source finds no reference and stays as it is.
  const reference = source[results.length > 1 && source.length > 1 ? index : 0]?.attributes;
  if (!reference) return result;

  let attributes = result.attributes;
  for (const support of Object.keys(activeSupports))
    for (const path of activeSupports[support] ? migrationPaths[support] : []) {
      const value = getAtPath(reference, path);
      // Falsy values, such as 0 or an empty string, leave the result's own attribute in place.
      if (value) attributes = setImmutably(attributes, path, value);
    }
  return attributes === result.attributes ? result : { ...result, attributes };
}
