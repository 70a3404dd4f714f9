import type { AttributeSchema, Attributes } from '@/content';
import { cleanEmptyObject } from '@/styles';

/** How colours were kept before the block supports did it: presets by slug, others by value. */
export const customColorAttributes: AttributeSchema = {
  backgroundColor: { type: 'string' },
  customBackgroundColor: { type: 'string' },
  textColor: { type: 'string' },
  customTextColor: { type: 'string' },
};

/**
 * Moves colours and gradients that aren't presets into the style record. There they would win over
 * a preset, so one beside a preset, which lost before, is left out.
 */
export function migrateCustomColors({
  customTextColor,
  customBackgroundColor,
  customGradient,
  ...others
}: Attributes): Attributes {
  const { textColor, backgroundColor } = others;
  const custom = cleanEmptyObject({
    text: (!textColor && customTextColor) || undefined,
    background: (!backgroundColor && customBackgroundColor) || undefined,
    gradient: customGradient || undefined,
  });
  if (!custom) return others;
  const { style } = others;
  return { ...others, style: { ...style, color: { ...style?.color, ...custom } } };
}

/**
 * The style record held a preset font as a reference like "var:preset|font-family|serif". Now the
 * slug is an attribute.
 */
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

/** Whether the style record refers to a preset font. A font given by its own name stays there. */
export const hasPresetFontInStyle = ({ style }: Attributes): boolean =>
  String(style?.typography?.fontFamily).includes('|');
