/*
 * Looks up palette colours and gradients by slug or by value, and picks the most readable colour
 * of a palette. A missing palette counts as an empty one throughout.
 */
import { colord, extend } from 'colord';
import a11y from 'colord/plugins/a11y';
import type { ColorPreset, GradientPreset } from '@/document';

// Gives colord its `contrast` method, which `getMostReadableColor` needs.
extend([a11y]);

type Palette = readonly ColorPreset[] | undefined;
type Gradients = readonly GradientPreset[] | undefined;

/** The palette's colour for a slug, else a record of the custom colour alone. */
export const getColorObjectByAttributeValues = (
  colors: Palette,
  slug: string | undefined,
  customColor?: string,
): Partial<ColorPreset> =>
  (slug && colors?.find((preset) => preset.slug === slug)) || { color: customColor };

/**
 * Compares texts exactly, so "#FFF" doesn't find "#fff".
 */
export const getColorObjectByColorValue = (
  colors: Palette,
  value: string | undefined,
): ColorPreset | undefined => colors?.find(({ color }) => color === value);

/** The palette's colour that stands out most against the given one, the first among equals. */
export function getMostReadableColor(colors: Palette, value: string): string | undefined {
  const against = colord(value);
  // Contrast is at least 1, so the first colour always beats this start and only an empty palette
  // gives undefined.
  let best = 0;
  let mostReadable: string | undefined;
  for (const { color } of colors ?? []) {
    const contrast = against.contrast(color);
    // Strictly greater, so a later equal doesn't replace the first. Against "#fff", "#fff" scores
    // 1 and then "#000" wins with 21.
    if (contrast > best) [best, mostReadable] = [contrast, color];
  }
  return mostReadable;
}

export const getGradientValueBySlug = (
  gradients: Gradients,
  slug: string | undefined,
): string | undefined => gradients?.find((preset) => preset.slug === slug)?.gradient;

export const __experimentalGetGradientObjectByGradientValue = (
  gradients: Gradients,
  value: string | undefined,
): GradientPreset | undefined => gradients?.find(({ gradient }) => gradient === value);

export const getGradientSlugByValue = (
  gradients: Gradients,
  value: string | undefined,
): string | undefined => __experimentalGetGradientObjectByGradientValue(gradients, value)?.slug;
