// Plug-ins may still call these; nothing here does.

import { getBlockSupport } from '@/content';
import { deprecated } from '@/platform';

const reportCall = () =>
  deprecated('qz.blockEditor.__experimentalUseCustomSides', { since: '6.3', version: '6.4' });

/** Gives nothing any more. */
export function useCustomSides(): undefined {
  reportCall();
}

const isAxis = (side: string) => side === 'vertical' || side === 'horizontal';

/** Whether the sides that a type declares go together: a gap has axes alone, and no box has both. */
export function useIsDimensionsSupportValid(blockName: string, feature: string): boolean {
  reportCall();
  const declared = getBlockSupport(blockName, 'spacing')?.[feature];
  const sides: unknown = Array.isArray(declared) ? declared : declared?.sides;
  if (!Array.isArray(sides) || !sides.length) return true;
  return sides.every(isAxis) || (feature !== 'blockGap' && !sides.some(isAxis));
}
