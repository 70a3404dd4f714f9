import type { AttributeSchemas, Attributes } from '@/content';
import { cleanEmptyObject } from '@/packages/block-editor/supports';

/** How colours were kept before all blocks did it the same way: presets by slug, others by value. */
export const customColorAttributes: AttributeSchemas = {
  backgroundColor: { type: 'string' },
  customBackgroundColor: { type: 'string' },
  textColor: { type: 'string' },
  customTextColor: { type: 'string' },
};

/** Colours and gradients that are no presets stand in the style record now. */
export function migrateCustomColors({
  customTextColor,
  customBackgroundColor,
  customGradient,
  ...others
}: Attributes): Attributes {
  const custom = cleanEmptyObject({
    text: customTextColor || undefined,
    background: customBackgroundColor || undefined,
    gradient: customGradient || undefined,
  });
  if (!custom) return others;
  const { style } = others;
  return { ...others, style: { ...style, color: { ...style?.color, ...custom } } };
}
