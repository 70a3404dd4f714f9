import type { Attributes } from '@/content';
import type { ColorPreset, GradientPreset } from '@/document';
import { getColorObjectByColorValue, getGradientSlugByValue } from '@/styles';

/** A cover has one overlay: whatever is set takes the place of the others. */
export const NO_OVERLAY: Attributes = {
  overlayColor: undefined,
  customOverlayColor: undefined,
  gradient: undefined,
  customGradient: undefined,
};

/** The attributes for a picked color; one of the palette is kept by its name. */
export function getOverlayColorChange(color: string, palette: readonly ColorPreset[]): Attributes {
  const slug = getColorObjectByColorValue(palette, color)?.slug;
  return { ...NO_OVERLAY, ...(slug ? { overlayColor: slug } : { customOverlayColor: color }) };
}

export function getOverlayGradientChange(
  gradient: string,
  presets: readonly GradientPreset[],
): Attributes {
  const slug = getGradientSlugByValue(presets, gradient);
  return { ...NO_OVERLAY, ...(slug ? { gradient: slug } : { customGradient: gradient }) };
}
