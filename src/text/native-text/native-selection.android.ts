import type { RichTextValue } from '@/content';
import type { TextSelection } from './orbik-view/properties';
import { toShownSelection } from './shown-selection';

export { fromShownSelection as fromNativeSelection } from './shown-selection';

/** Android's text view shows no line breaks at the end of a paragraph, and doesn't count them. */
export function toNativeSelection(
  selection: TextSelection,
  value: RichTextValue,
  html: string,
): TextSelection {
  const { length } = value.text;
  const [breaks = ''] = /(?:<br>)+(?=<\/p>$)/.exec(html) ?? [];
  const shown =
    toShownSelection({ start: length, end: length }, value).end - breaks.length / '<br>'.length;
  const { start, end } = toShownSelection(selection, value);
  return { start: Math.min(start, shown), end: Math.min(end, shown) };
}
