import { getBlockSupport } from '@/content';

/**
 * Whether the values of a support stay out of the saved element: the block's own save then writes
 * them where it needs them.
 */
export function shouldSkipSerialization(
  blockType: Parameters<typeof getBlockSupport>[0],
  support: string,
  feature?: string,
): boolean | undefined {
  const skipped = getBlockSupport(blockType, support)?.__experimentalSkipSerialization;
  return Array.isArray(skipped) ? skipped.includes(feature) : skipped;
}
