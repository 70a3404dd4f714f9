import type { Attributes } from '@/content';
import { cleanEmptyObject } from '@/styles';

/** A preset font stood in the style record, as a reference; now its slug is an attribute. */
export function migrateFontFamily(attributes: Attributes): Attributes {
  const { style } = attributes;
  const fontFamily = style?.typography?.fontFamily;
  if (typeof fontFamily !== 'string' || !fontFamily) return attributes;
  const typography = { ...style.typography, fontFamily: undefined };
  return {
    ...attributes,
    style: cleanEmptyObject({ ...style, typography }),
    fontFamily: fontFamily.slice(fontFamily.lastIndexOf('|') + 1),
  };
}

/**
 * For older forms that also apply to a block as long as its style refers to a preset font. A plain
 * font stays: nothing on the page would show it by a class.
 */
export const hasPresetFontInStyle = ({ style }: Attributes): boolean =>
  String(style?.typography?.fontFamily).includes('|');
