import { isPlainObject, isString, mapValues, pick } from 'es-toolkit';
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

/** Without what is no preset. An empty list would go before the one of another origin. */
function readPresets(byOrigin: unknown): ByOrigin<any> | undefined {
  if (!isPlainObject(byOrigin)) return undefined;
  return mapValues(byOrigin, (list) =>
    Array.isArray(list)
      ? list.filter((preset) => isPlainObject(preset) && isString(preset.slug))
      : undefined,
  );
}

/** Any section may be missing or be something else: a post opens whatever its theme is like. */
function readFeatures(text: string): Features {
  const features: unknown = text ? JSON.parse(text) : {};
  if (!isPlainObject(features)) return {};
  const { color, typography, ...others } = features;
  return {
    ...others,
    color: isPlainObject(color)
      ? {
          ...color,
          palette: readPresets(color.palette),
          gradients: readPresets(color.gradients),
        }
      : undefined,
    typography: isPlainObject(typography)
      ? { ...typography, fontSizes: readPresets(typography.fontSizes) }
      : undefined,
  };
}

function readTheme(rawStyles: string, rawFeatures: string): ThemeSettings {
  const features = readFeatures(rawFeatures);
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

function readColor(rawFeatures = ''): Features['color'] {
  try {
    return readFeatures(rawFeatures).color;
  } catch {
    return undefined;
  }
}

/** The settings of a host without a theme. */
export function getColorsAndGradients(
  defaultColors: readonly ColorPreset[] = [],
  defaultGradients: readonly GradientPreset[] = [],
  rawFeatures?: string,
): ThemeSettings {
  const color = readColor(rawFeatures) ?? {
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
