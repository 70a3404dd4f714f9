import type { AttributeSchemas, Attributes } from '@/content';
import { cleanEmptyObject } from '@/styles';

/** How colours were kept before all blocks did it the same way: presets by slug, others by value. */
export const customColorAttributes: AttributeSchemas = {
  backgroundColor: { type: 'string' },
  customBackgroundColor: { type: 'string' },
  textColor: { type: 'string' },
  customTextColor: { type: 'string' },
};

/**
 * Colours and gradients that are no presets stand in the style record now. What stands there goes
 * before a preset; it was the other way round.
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
