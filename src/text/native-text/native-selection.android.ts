import type { TextSelection } from './orbik-view/properties';

/** Android's text view shows no line breaks at the end of a paragraph, and doesn't count them. */
export function toNativeSelection(
  { start, end }: TextSelection,
  html: string,
  length: number,
): TextSelection {
  const [breaks = ''] = /(?:<br>)+(?=<\/p>$)/.exec(html) ?? [];
  const shown = length - breaks.length / '<br>'.length;
  return { start: Math.min(start, shown), end: Math.min(end, shown) };
}
