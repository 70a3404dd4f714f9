import type { RichTextFormat, RichTextValue } from '@/content';
import { parseHTML } from '@/platform';
import type { TextSelection } from './orbik-view/properties';

/** The text view counts what it shows. Of the target of a link, for example, that is nothing. */
function getShownLength({ type, outerHTML }: RichTextFormat): number {
  if (type === 'img') return 1;
  return outerHTML ? parseHTML(outerHTML).textContent.length : 0;
}

const findObjects = ({ text, replacements }: RichTextValue) =>
  Array.from(text.matchAll(/\uFFFC/g), ({ index }) => ({
    index,
    length: getShownLength(replacements[index] as RichTextFormat),
  }));

/** A selection as a phone's text view counts. */
export function toShownSelection(
  { start, end }: TextSelection,
  value: RichTextValue,
): TextSelection {
  const objects = findObjects(value);
  const count = (offset: number) =>
    objects.reduce((sum, { index, length }) => (index < offset ? sum + length - 1 : sum), offset);
  return { start: count(start), end: count(end) };
}

/**
 * The same back. A caret beside something hidden stands behind it, except at the start of the text. Selected words
 * don't take along what is hidden behind them, unless nothing else follows.
 */
export function fromShownSelection(
  { start, end }: TextSelection,
  value: RichTextValue,
): TextSelection {
  const objects = findObjects(value);
  const find = (count: number) =>
    objects.reduce(
      (offset, { index, length }) =>
        index + Math.min(length, 1) <= offset ? Math.max(index, offset - length) + 1 : offset,
      count,
    );
  const first = start && find(start);
  if (start === end) return { start: first, end: first };
  const last = find(end);
  return { start: first, end: last === value.text.length ? last : find(end - 1) + 1 };
}
