import { mapValues, pick } from 'es-toolkit';
import type { ByOrigin, ColorPreset, FontSizePreset, GradientPreset } from '@/document';
import { type Features, getMappedValues, parseStylesVariables, toPixels } from './references';

/** The part of the block editor's settings that the theme decides. */
export interface ThemeSettings {
  readonly __experimentalFeatures: Readonly<Record<string, any>>;
  /** Null without a theme. */
  readonly __experimentalGlobalStylesBaseStyles: Readonly<Record<string, any>> | null;
}

/** The font sizes with their pixels on this device. */
export function normalizeFontSizes(
  fontSizes?: ByOrigin<FontSizePreset>,
): ByOrigin<FontSizePreset> | undefined {
  if (!fontSizes) return fontSizes;
  return mapValues(pick(fontSizes, ['default', 'theme', 'custom']), (presets) =>
    presets?.map((preset) => ({ ...preset, sizePx: toPixels(preset.size) })),
  );
}

function readTheme(rawStyles: string, rawFeatures: string): ThemeSettings {
  const features: Features = rawFeatures ? JSON.parse(rawFeatures) : {};
  const { custom, typography, spacing } = features;
  const color = features.color ?? {};
  const lookup = getMappedValues(features, color.palette);
  const resolve = (value: unknown) => parseStylesVariables(JSON.stringify(value) ?? '', lookup);
  return {
    __experimentalFeatures: {
      color: {
        palette: resolve(color).palette,
        gradients: resolve(color.gradients) || undefined,
        text: color.text ?? true,
        background: color.background ?? true,
        defaultPalette: color.defaultPalette ?? true,
        defaultGradients: color.defaultGradients ?? true,
      },
      typography: {
        fontSizes: normalizeFontSizes(typography?.fontSizes),
        customLineHeight: custom?.['line-height'],
      },
      spacing,
    },
    __experimentalGlobalStylesBaseStyles: parseStylesVariables(
      rawStyles,
      lookup,
      resolve(custom) || {},
    ),
  };
}

/** The settings of a host that hands over its theme as two texts of JSON. */
export function getGlobalStyles(rawStyles: string, rawFeatures: string): ThemeSettings {
  try {
    return readTheme(rawStyles, rawFeatures);
  } catch (error) {
    console.warn('The theme can’t be read.', error);
    return getColorsAndGradients([], [], rawFeatures);
  }
}

function readFeatures(rawFeatures?: string): Features {
  try {
    return JSON.parse(rawFeatures || '{}') ?? {};
  } catch {
    return {};
  }
}

/** The settings of a host without a theme. */
export function getColorsAndGradients(
  defaultColors: readonly ColorPreset[] = [],
  defaultGradients: readonly GradientPreset[] = [],
  rawFeatures?: string,
): ThemeSettings {
  const color = readFeatures(rawFeatures).color ?? {
    text: true,
    background: true,
    palette: { default: defaultColors },
    gradients: { default: defaultGradients },
  };
  return {
    __experimentalGlobalStylesBaseStyles: null,
    __experimentalFeatures: {
      color: {
        ...color,
        defaultPalette: defaultColors.length > 0,
        defaultGradients: defaultGradients.length > 0,
      },
    },
  };
}
