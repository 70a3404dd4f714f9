import { type RichTextValue, richText } from '@/content';

/** Has the selected words link to an address. Writing goes on behind them, outside of the link. */
export function linkSelection(value: RichTextValue, url: string): RichTextValue {
  const linked = richText.applyFormat(value, { type: 'core/link', attributes: { url } });
  return { ...linked, start: value.end, activeFormats: [] };
}
