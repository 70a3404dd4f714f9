import { normaliseFormats } from './normalise-formats';
import { assemble } from './parts';
import { LINE_SEPARATOR, type RichTextValue } from './value';

/** The selected part, or the one between two offsets; all of a value that has no selection. */
export function slice(value: RichTextValue, start = value.start, end = value.end): RichTextValue {
  return start === undefined || end === undefined
    ? { ...value }
    : assemble([{ value, start, end }]);
}

/** The parts between occurrences of a text. Each has as much of the selection as lies in it. */
export function split(value: RichTextValue, separator: string): RichTextValue[];
/** What stands before and after the selection; nothing without one. */
export function split(
  value: RichTextValue,
  start?: number,
  end?: number,
): [before: RichTextValue, after: RichTextValue] | undefined;
export function split(value: RichTextValue, separatorOrStart?: string | number, end?: number) {
  return typeof separatorOrStart === 'string'
    ? splitAtText(value, separatorOrStart)
    : splitAtSelection(value, separatorOrStart, end);
}

function splitAtText(value: RichTextValue, separator: string): RichTextValue[] {
  let next = 0;
  return value.text.split(separator).map(({ length }) => {
    const start = next;
    next += length + separator.length;
    return {
      ...assemble([{ value, start, end: start + length }]),
      ...selectionIn(value, start, length, next),
    };
  });
}

/** The ends of the selection that a part has, which reaches up to the `next` one. */
function selectionIn({ start, end }: RichTextValue, offset: number, length: number, next: number) {
  if (start === undefined || end === undefined) return {};
  const selection: { start?: number; end?: number } = {};
  if (offset <= start && start < next) selection.start = start - offset;
  else if (start < offset && offset < end) selection.start = 0;
  if (offset <= end && end < next) selection.end = end - offset;
  else if (start < next && next < end) selection.end = length;
  return selection;
}

function splitAtSelection(
  value: RichTextValue,
  start = value.start,
  end = value.end,
): [RichTextValue, RichTextValue] | undefined {
  const { text } = value;
  if (value.start === undefined || value.end === undefined) return undefined;
  // Where a line ends at the cut, nothing is left to be separated.
  let [before, after] = [start!, end!];
  while (text[before - 1] === LINE_SEPARATOR) before--;
  while (text[after] === LINE_SEPARATOR) after++;
  return [
    normaliseFormats(assemble([{ value, end: before }])),
    normaliseFormats({ ...assemble([{ value, start: after }]), start: 0, end: 0 }),
  ];
}
