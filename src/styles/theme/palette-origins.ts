/*
 * Sorts colour and gradient presets into named groups by where they come from. `groupByOrigin`
 * fixes the order and drops what isn't shown; the two getters only rename its pairs. The hooks
 * wrap the getters so that a component gets the identical list again while its presets are the
 * same.
 */
import { useMemo } from 'react';
import type { ByOrigin, ColorPreset, GradientPreset } from '@/document';
import { _x } from '@/platform';

/** The part of a settings record that the groups are made of. */
export interface PaletteSettings {
  readonly color?: {
    readonly palette?: ByOrigin<ColorPreset>;
    readonly gradients?: ByOrigin<GradientPreset>;
    readonly defaultPalette?: boolean;
    readonly defaultGradients?: boolean;
  };
}

export interface ColorGroup {
  readonly name: string;
  readonly colors: readonly ColorPreset[];
}
export interface GradientGroup {
  readonly name: string;
  readonly gradients: readonly GradientPreset[];
}

/**
 * The default presets appear only if `showsDefault` is truthy, so a setting that is missing hides
 * them just as false does. The theme's and the user's own have no such switch.
 */
function groupByOrigin<Item>(
  { theme, default: standard, custom }: ByOrigin<Item>,
  showsDefault: boolean | undefined,
): readonly (readonly [name: string, items: readonly Item[]])[] {
  const groups = [
    [_x('Theme', 'Indicates this palette comes from the theme.'), theme],
    [_x('Default', 'Indicates this palette comes from Corvana.'), showsDefault ? standard : []],
    [_x('Custom', 'Indicates this palette is created by the user.'), custom],
  ] as const;
  // `flatMap` removes one level of nesting, hence the pair inside another list; an origin with no
  // list or an empty one adds nothing.
  return groups.flatMap(([name, items]) => (items?.length ? [[name, items] as const] : []));
}

/** The palettes to offer, in the order in which they are shown; empty ones are left out. */
export const getColorsPerOrigin = ({ color }: PaletteSettings): readonly ColorGroup[] =>
  groupByOrigin(color?.palette ?? {}, color?.defaultPalette).map(([name, colors]) => ({
    name,
    colors,
  }));

/**
 * Follows `defaultGradients` alone: hiding the default palette leaves the default gradients in
 * place.
 */
export const getGradientsPerOrigin = ({ color }: PaletteSettings): readonly GradientGroup[] =>
  groupByOrigin(color?.gradients ?? {}, color?.defaultGradients).map(([name, gradients]) => ({
    name,
    gradients,
  }));

export function useColorsPerOrigin({ color }: PaletteSettings): readonly ColorGroup[] {
  // Taken apart so that the memo depends on the lists themselves. A caller may then build a new
  // settings record at each render without getting a new result.
  const { theme, default: standard, custom } = color?.palette ?? {};
  const defaultPalette = color?.defaultPalette;
  return useMemo(
    () =>
      getColorsPerOrigin({
        color: { palette: { theme, default: standard, custom }, defaultPalette },
      }),
    [theme, standard, custom, defaultPalette],
  );
}

export function useGradientsPerOrigin({ color }: PaletteSettings): readonly GradientGroup[] {
  const { theme, default: standard, custom } = color?.gradients ?? {};
  const defaultGradients = color?.defaultGradients;
  // The record is put together again inside the memo; as a dependency it would be new each time
  // and defeat the memo.
  return useMemo(
    () =>
      getGradientsPerOrigin({
        color: { gradients: { theme, default: standard, custom }, defaultGradients },
      }),
    [theme, standard, custom, defaultGradients],
  );
}
