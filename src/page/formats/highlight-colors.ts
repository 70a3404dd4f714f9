import { type RichTextValue, richText } from '@/content';
import type { ColorObject } from '@/document';
import { getColorClassName, getColorObjectByColorValue } from '@/styles';
import { findColors, type InlineColors, textColor, transparentValue } from '@/text';

/** A style always names a ground: a browser would give the element a yellow one. */
export function filterHighlight(key: string, value: string | undefined): string | undefined {
  if (key !== 'style' || value?.includes('background-color')) return value;
  return [`background-color:${transparentValue}`, value].filter(Boolean).join(';');
}

/**
 * Gives the selected text another colour or ground, or takes one off. A colour of the palette is kept by
 * its name alone, so that it follows the theme.
 */
export function highlight(
  value: RichTextValue,
  change: InlineColors,
  palette: readonly ColorObject[],
): RichTextValue {
  const { color, backgroundColor } = { ...findColors(value, palette), ...change };
  if (!color && !backgroundColor) return richText.removeFormat(value, textColor.name);
  const preset = getColorObjectByColorValue(palette, color);
  const style = [
    `background-color:${backgroundColor ?? transparentValue}`,
    ...(color && !preset ? [`color:${color}`] : []),
  ].join(';');
  const className = preset && getColorClassName('color', preset.slug);
  return richText.applyFormat(value, {
    type: textColor.name,
    attributes: { style, ...(className && { class: className }) },
  });
}
