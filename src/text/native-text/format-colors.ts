import { type RichTextFormat, type RichTextValue, richText } from '@/content';
import type { ColorPreset } from '@/document';
import { getColorObjectByAttributeValues } from '@/styles';

/** Blanks inside a value ("1px solid") belong to it. */
const tighten = (style: string) => style.trim().replace(/\s*([:;,()])\s*/g, '$1');

function withPaletteColors(format: RichTextFormat, palette: readonly ColorPreset[]) {
  if (format.type !== 'core/text-color') return format;
  const { attributes = {} } = format;
  let style = tighten(attributes.style ?? '');
  for (const [, slug] of (attributes.class ?? '').matchAll(/(?<!\S)has-(\S+)-color(?!\S)/g)) {
    const { color } = getColorObjectByAttributeValues(palette, slug) ?? {};
    if (color && !style.includes(color)) style = `color: ${color};${style}`;
  }
  return style === attributes.style ? format : { ...format, attributes: { ...attributes, style } };
}

/** The text view knows no palette: colours that a text names by class alone go into its styles. */
export const getFormatColors = (
  html: string,
  value: RichTextValue,
  palette: readonly ColorPreset[] = [],
): RichTextValue =>
  html.includes('<mark')
    ? richText.changeFormats(value, 0, value.text.length, (formats) =>
        formats.map((format) => withPaletteColors(format, palette)),
      )
    : value;
