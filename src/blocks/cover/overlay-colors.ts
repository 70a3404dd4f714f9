import { colord } from 'colord';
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

/**
 * Whether the text on a cover has to be light. Under a thin overlay the picture decides, which
 * nobody looks at here, so the stored answer holds. Otherwise the overlay's preset colour decides.
 */
export function isCoverDark(
  { isDark = false, url, dimRatio = 50 }: Attributes,
  presetColor: string | undefined,
): boolean {
  if (url && dimRatio <= 50) return isDark;
  return presetColor ? colord(presetColor).isDark() : !!url;
}
