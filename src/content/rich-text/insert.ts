import { create } from './create';
import { toValue } from './join';
import { normaliseFormats } from './normalise-formats';
import { assemble } from './parts';
import {
  LINE_SEPARATOR,
  OBJECT_REPLACEMENT_CHARACTER,
  type RichTextFormat,
  type RichTextValue,
} from './value';

/**
 * Puts a text or a value in the place of the selection, or of what stands between two offsets, and
 * the caret behind it. A text comes without formats, whatever stands around it. A value without a
 * selection takes it at its end.
 */
export function insert(
  value: RichTextValue,
  inserted: string | RichTextValue,
  start = value.start ?? value.text.length,
  end = value.end ?? start,
): RichTextValue {
  const piece = toValue(inserted);
  const caret = start + piece.text.length;
  const parts = [{ value, end: start }, { value: piece }, { value, start: end }];
  return normaliseFormats({ ...assemble(parts), start: caret, end: caret });
}

export const remove = (value: RichTextValue, start?: number, end?: number): RichTextValue =>
  insert(value, create(), start, end);

const single = (character: string, replacement: RichTextValue['replacements'][number]) => ({
  ...create({ text: character }),
  replacements: [replacement],
});

export const insertObject = (
  value: RichTextValue,
  format: RichTextFormat,
  start?: number,
  end?: number,
): RichTextValue => insert(value, single(OBJECT_REPLACEMENT_CHARACTER, format), start, end);

/** Begins a line in the same list as the one that it parts. */
export function insertLineSeparator(
  value: RichTextValue,
  start = value.start ?? value.text.length,
  end?: number,
): RichTextValue {
  const line = value.text.slice(0, start).lastIndexOf(LINE_SEPARATOR);
  return insert(value, single(LINE_SEPARATOR, value.replacements[line]), start, end);
}
