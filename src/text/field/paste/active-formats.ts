import { type FormatList, type RichTextValue, richText } from '@/content';

/**
 * Puts the formats that are active at the caret around a text. Where it has one of the same type
 * already, its own stays alone: a link in a link can't be read back.
 */
export function addActiveFormats(
  value: RichTextValue,
  activeFormats: FormatList = [],
): RichTextValue {
  if (activeFormats.length === 0) return value;
  return richText.changeFormats(value, 0, value.text.length, (formats) => [
    ...activeFormats.filter(({ type }) => !formats.some((own) => own.type === type)),
    ...formats,
  ]);
}
