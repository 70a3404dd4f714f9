import { useMemo } from 'react';
import type { ColorPreset, GradientPreset } from '@/document';
import { useSettings } from '@/document';

const pathsOf = (list: string) => ['custom', 'theme', 'default'].map((name) => `${list}.${name}`);

const palettePaths = pathsOf('color.palette');
const gradientPaths = pathsOf('color.gradients');

/** Of presets with the same slug the user's own is found first, then the theme's. */
function useAllOrigins<Preset>(paths: readonly string[]): readonly Preset[] {
  const lists = useSettings(paths);
  return useMemo(() => lists.flatMap((list) => list ?? []), [lists]);
}

export const usePalette = () => useAllOrigins<ColorPreset>(palettePaths);
export const useGradients = () => useAllOrigins<GradientPreset>(gradientPaths);
