/*
 * Picks a block's variation by a deep subset comparison: attributes that the variation doesn't
 * name are ignored.
 */
import type { Attributes, BlockVariation } from '@/content';

function matches(value: any, wanted: any): boolean {
  // typeof null is 'object', so null needs its own checks before any key is read.
  if (typeof wanted !== 'object' || typeof value !== 'object' || !wanted || !value)
    return value === wanted;
  return Object.keys(wanted).every((key) => matches(value[key], wanted[key]));
}

/** The one variation whose attributes the block has; nothing when several fit. */
export function __experimentalGetMatchingVariation(
  attributes: Attributes | undefined,
  variations: readonly BlockVariation[] | undefined,
): BlockVariation | undefined {
  if (!attributes || !variations) return undefined;
  // A variation without attributes would match every block, so it is left out.
  const matching = variations.filter(
    (variation) =>
      Object.keys(variation.attributes ?? {}).length && matches(attributes, variation.attributes),
  );
  return matching.length === 1 ? matching[0] : undefined;
}
