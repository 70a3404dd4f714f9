import type { RichTextValue } from '@/content';
import { toNativeSelection as toShownSelection } from './native-selection.ios';
import type { TextSelection } from './orbik-view/properties';

export { fromNativeSelection } from './native-selection.ios';

/** Android's text view shows no line breaks at the end of a paragraph, and doesn't count them. */
export function toNativeSelection(
  selection: TextSelection,
  value: RichTextValue,
  html: string,
): TextSelection {
  const { length } = value.text;
  const [breaks = ''] = /(?:<br>)+(?=<\/p>$)/.exec(html) ?? [];
  const shown = toShownSelection({ start: length, end: length }, value).end - breaks.length / 4;
  const { start, end } = toShownSelection(selection, value);
  return { start: Math.min(start, shown), end: Math.min(end, shown) };
}
