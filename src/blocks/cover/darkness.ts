import { colord } from 'colord';
import type { Attributes } from '@/content';

/**
 * Whether the text on a cover has to be light. The overlay's preset color decides where little else
 * is to be seen; a picture is never looked at, so what was stored holds for it.
 */
export function isCoverDark(
  { isDark = false, url, dimRatio = 50 }: Attributes,
  presetColor: string | undefined,
): boolean {
  if (url && dimRatio <= 50) return isDark;
  return presetColor ? colord(presetColor).isDark() : !!url;
}
