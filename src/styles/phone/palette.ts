import { useMemo } from 'react';
import {
  type ColorPreset,
  type GradientPreset,
  getAtPath,
  store,
  useBlockEditContext,
  useSetting,
} from '@/document';
import { useSelect } from '@/platform';
import { getColorsPerOrigin, getGradientsPerOrigin } from '@/styles';

/** All colours that may be chosen, or all gradients, in one list. */
export function useMobileGlobalStylesColors(type?: 'colors'): readonly ColorPreset[];
export function useMobileGlobalStylesColors(type: 'gradients'): readonly GradientPreset[];
export function useMobileGlobalStylesColors(type = 'colors') {
  const { name } = useBlockEditContext();
  // One record for all palettes: every block on the screen asks, whenever anything changes.
  const features = useSelect((select) => select(store).getSettings().__experimentalFeatures, []);
  const fallback = useSetting(type === 'colors' ? 'color.palette' : 'color.gradients');
  return useMemo(() => {
    const color = { ...features?.color, ...getAtPath(features, ['blocks', name, 'color']) };
    const all =
      type === 'colors'
        ? getColorsPerOrigin({ color }).flatMap(({ colors }) => colors)
        : getGradientsPerOrigin({ color }).flatMap(({ gradients }) => gradients);
    return all.length ? all : (fallback ?? []);
  }, [features, name, type, fallback]);
}
