import type { TextSelection } from './orbik-view/properties';

/** Android's text view shows no line breaks at the end of a paragraph, and doesn't count them. */
export function toNativeSelection({ start, end }: TextSelection, html: string): TextSelection {
  const [breaks = ''] = /(?:<br>)+(?=<\/p>$)/.exec(html) ?? [];
  const lower = (offset: number) => Math.max(0, offset - breaks.length / '<br>'.length);
  return { start: lower(start), end: lower(end) };
}
