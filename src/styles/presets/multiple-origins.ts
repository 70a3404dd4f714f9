import { useMemo } from 'react';
import { useSettings } from '@/document';
import {
  type ColorGroup,
  type GradientGroup,
  useColorsPerOrigin,
  useGradientsPerOrigin,
} from '../theme/palette-origins';

/** What a colour screen offers, by where it comes from. */
export interface MultipleOriginPresets {
  readonly disableCustomColors: boolean;
  readonly disableCustomGradients: boolean;
  readonly colors: readonly ColorGroup[];
  readonly gradients: readonly GradientGroup[];
  readonly hasColorsOrGradients: boolean;
}

const paths = [
  'color.custom',
  'color.customGradient',
  'color.palette.custom',
  'color.palette.theme',
  'color.palette.default',
  'color.defaultPalette',
  'color.gradients.custom',
  'color.gradients.theme',
  'color.gradients.default',
  'color.defaultGradients',
];

export function useMultipleOriginColorsAndGradients(): MultipleOriginPresets {
  const values = useSettings(paths);
  const settings = useMemo(() => {
    const [palette, gradients] = [2, 6].map((first) => {
      const [custom, theme, standard] = values.slice(first);
      return { custom, theme, default: standard };
    });
    const [defaultPalette, defaultGradients] = [values[5], values[9]];
    return { color: { palette, gradients, defaultPalette, defaultGradients } };
  }, [values]);
  const colors = useColorsPerOrigin(settings);
  const gradients = useGradientsPerOrigin(settings);
  return {
    disableCustomColors: !values[0],
    disableCustomGradients: !values[1],
    colors,
    gradients,
    hasColorsOrGradients: colors.length > 0 || gradients.length > 0,
  };
}
