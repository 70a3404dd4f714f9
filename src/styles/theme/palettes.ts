import { uniqBy } from 'es-toolkit';
import { useMemo } from 'react';
import {
  type ByOrigin,
  blockEditorStore,
  type ColorObject,
  type FontSizeObject,
  type GradientObject,
  getAtPath,
  type ThemeFeatures,
  useBlockEditContext,
  useSetting,
  useSettings,
} from '@/document';
import { _x, useSelect } from '@/platform';

// Presets stand in three orders. People are shown the theme's first, then the platform's and their
// own. A slug means their own preset, else the theme's, else the platform's.

/** The part of the settings that palettes are made of. */
export type PaletteSettings = Pick<ThemeFeatures, 'color'>;

export interface ColorGroup {
  readonly name: string;
  readonly colors: readonly ColorObject[];
}
export interface GradientGroup {
  readonly name: string;
  readonly gradients: readonly GradientObject[];
}

function groupByOrigin<Item>(
  { theme, default: standard, custom }: ByOrigin<Item>,
  showsDefault: boolean | undefined,
): readonly (readonly [name: string, items: readonly Item[]])[] {
  const groups = [
    [_x('Theme', 'Indicates this palette comes from the theme.'), theme],
    [_x('Default', 'Indicates this palette comes from Corvana.'), showsDefault ? standard : []],
    [_x('Custom', 'Indicates this palette is created by the user.'), custom],
  ] as const;
  return groups.flatMap(([name, items]) => (items?.length ? [[name, items] as const] : []));
}

/** The palettes to offer, in the order in which they are shown; empty ones are left out. */
export const getColorsPerOrigin = ({ color }: PaletteSettings): readonly ColorGroup[] =>
  groupByOrigin(color?.palette ?? {}, color?.defaultPalette).map(([name, colors]) => ({
    name,
    colors,
  }));

export const getGradientsPerOrigin = ({ color }: PaletteSettings): readonly GradientGroup[] =>
  groupByOrigin(color?.gradients ?? {}, color?.defaultGradients).map(([name, gradients]) => ({
    name,
    gradients,
  }));

/** The palettes to offer, for views: the identical list as long as the presets stay the same. */
export function useColorsPerOrigin({ color }: PaletteSettings): readonly ColorGroup[] {
  const { theme, default: standard, custom } = color?.palette ?? {};
  const defaultPalette = color?.defaultPalette;
  return useMemo(() => {
    const palette = { theme, default: standard, custom };
    return getColorsPerOrigin({ color: { palette, defaultPalette } });
  }, [theme, standard, custom, defaultPalette]);
}

export function useGradientsPerOrigin({ color }: PaletteSettings): readonly GradientGroup[] {
  const { theme, default: standard, custom } = color?.gradients ?? {};
  const defaultGradients = color?.defaultGradients;
  return useMemo(() => {
    const gradients = { theme, default: standard, custom };
    return getGradientsPerOrigin({ color: { gradients, defaultGradients } });
  }, [theme, standard, custom, defaultGradients]);
}

const inOrigins = (path: string) =>
  (['custom', 'theme', 'default'] as const).map((origin) => `${path}.${origin}`);

const palettePaths = inOrigins('color.palette');
const gradientPaths = inOrigins('color.gradients');

/**
 * The presets of all origins, for looking up a slug for the block around this view: the first one
 * found is the one that counts.
 */
function useAllOrigins<Preset>(paths: readonly string[]): readonly Preset[] {
  const lists = useSettings(paths);
  return useMemo(() => lists.flatMap((list) => list ?? []), [lists]);
}

export const usePalette = () => useAllOrigins<ColorObject>(palettePaths);
export const useGradients = () => useAllOrigins<GradientObject>(gradientPaths);

const fontSizePaths = inOrigins('typography.fontSizes');

/** The font sizes for looking up a slug, also those that aren't offered beside the person's own. */
export function useFontSizes(): readonly FontSizeObject[] {
  const all = useAllOrigins<FontSizeObject>(fontSizePaths);
  const fallback = useSetting('typography.fontSizes');
  return all.length ? all : (fallback ?? noSizes);
}

const noSizes: readonly FontSizeObject[] = [];

/** What a colour screen offers, by where it comes from. */
export interface MultipleOriginPresets {
  readonly disableCustomColors: boolean;
  readonly disableCustomGradients: boolean;
  readonly colors: readonly ColorGroup[];
  readonly gradients: readonly GradientGroup[];
  readonly hasColorsOrGradients: boolean;
}

const offeredPaths = [
  ...palettePaths,
  ...gradientPaths,
  'color.defaultPalette',
  'color.defaultGradients',
  'color.custom',
  'color.customGradient',
];

export function useMultipleOriginColorsAndGradients(): MultipleOriginPresets {
  const values = useSettings(offeredPaths);
  const settings = useMemo((): PaletteSettings => {
    const byOrigin = ([custom, theme, standard]: readonly any[]) => ({
      custom,
      theme,
      default: standard,
    });
    return {
      color: {
        palette: byOrigin(values),
        gradients: byOrigin(values.slice(3)),
        defaultPalette: values[6],
        defaultGradients: values[7],
      },
    };
  }, [values]);
  const colors = useColorsPerOrigin(settings);
  const gradients = useGradientsPerOrigin(settings);
  return {
    disableCustomColors: !values[8],
    disableCustomGradients: !values[9],
    colors,
    gradients,
    hasColorsOrGradients: colors.length > 0 || gradients.length > 0,
  };
}

/**
 * All colours that may be chosen, or all gradients, in one list. One that another of its slug hides is left
 * out: a block that named it would get the other.
 */
export function useMobileGlobalStylesColors(type?: 'colors'): readonly ColorObject[];
export function useMobileGlobalStylesColors(type: 'gradients'): readonly GradientObject[];
export function useMobileGlobalStylesColors(type = 'colors') {
  const { name } = useBlockEditContext();
  // Every list of blocks asks this after every letter, and one record is quicker to compare than
  // eight settings.
  const features = useSelect(
    (select) => select(blockEditorStore).getSettings().__experimentalFeatures,
    [],
  );
  const fallback = useSetting(type === 'colors' ? 'color.palette' : 'color.gradients');
  return useMemo(() => {
    const color = { ...features?.color, ...getAtPath(features, ['blocks', name, 'color']) };
    const {
      custom,
      theme,
      default: standard,
    }: ByOrigin<ColorObject | GradientObject> = (type === 'colors'
      ? color.palette
      : color.gradients) ?? {};
    const showsDefault = type === 'colors' ? color.defaultPalette : color.defaultGradients;
    const lists = [custom, theme, showsDefault ? standard : undefined];
    const all = uniqBy(
      lists.flatMap((list) => list ?? []),
      ({ slug }) => slug,
    );
    return all.length ? all : (fallback ?? []);
  }, [features, name, type, fallback]);
}
