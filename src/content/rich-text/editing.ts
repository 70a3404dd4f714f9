import { create } from './create';
import { addRuns, createPositions, normaliseFormats, type Run, toPositions, toRuns } from './runs';
import {
  type FormatList,
  LINE_SEPARATOR,
  OBJECT_REPLACEMENT_CHARACTER,
  type RichTextFormat,
  type RichTextValue,
} from './value';

/** What stands between two offsets of a value; all of it when they are absent. */
interface Part {
  readonly value: RichTextValue;
  readonly start?: number;
  readonly end?: number;
}

/** Puts parts one after another. The result has no selection. */
function assemble(parts: readonly Part[]): RichTextValue {
  const runs: Run[] = [];
  const texts: string[] = [];
  const replaced: [index: number, replacement: RichTextValue['replacements'][number]][] = [];
  let length = 0;
  for (const { value, start = 0, end = value.text.length } of parts) {
    const text = value.text.slice(start, end);
    addRuns(runs, toRuns(value.formats), start, end);
    for (const index of findReserved(text))
      replaced.push([length + index, value.replacements[start + index]]);
    texts.push(text);
    length += text.length;
  }
  const replacements = createPositions<RichTextFormat | FormatList>(length);
  for (const [index, replacement] of replaced) replacements[index] = replacement;
  return { text: texts.join(''), formats: toPositions(runs), replacements };
}

/** The offsets of characters that may have a replacement. */
function findReserved(text: string): number[] {
  const found: number[] = [];
  for (const character of [OBJECT_REPLACEMENT_CHARACTER, LINE_SEPARATOR])
    for (
      let index = text.indexOf(character);
      index !== -1;
      index = text.indexOf(character, index + 1)
    )
      found.push(index);
  return found;
}

const toValue = (textOrValue: string | RichTextValue): RichTextValue =>
  typeof textOrValue === 'string' ? create({ text: textOrValue }) : textOrValue;

/** Puts values one after another. The result has no selection. */
export const concat = (...values: readonly RichTextValue[]): RichTextValue =>
  normaliseFormats(assemble(values.map((value) => ({ value }))));

/** Joins values, with a separator between them. Only a single one keeps its selection. */
export function join(
  values: readonly RichTextValue[],
  separator: string | RichTextValue = '',
): RichTextValue {
  if (values.length === 1) return normaliseFormats(values[0]);
  const between = { value: toValue(separator) };
  return normaliseFormats(
    assemble(values.flatMap((value, index) => (index > 0 ? [between, { value }] : [{ value }]))),
  );
}

/**
 * Replaces the selection, or what stands between two offsets, and puts the caret behind what was
 * inserted. Without a selection that goes to the end. A plain text gets no formats from its
 * surroundings.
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

/** Begins a new line, in the same list as the line that it splits. */
export function insertLineSeparator(
  value: RichTextValue,
  start = value.start ?? value.text.length,
  end?: number,
): RichTextValue {
  const line = value.text.slice(0, start).lastIndexOf(LINE_SEPARATOR);
  return insert(value, single(LINE_SEPARATOR, value.replacements[line]), start, end);
}

const withFormats = (text: string, formats: FormatList | undefined): RichTextValue =>
  text && formats
    ? { ...create({ text }), formats: toPositions([{ end: text.length, formats }]) }
    : toValue(text);

/** Begins a new line. Within a link or bold words it belongs to them: they stay one element. */
export function insertLineBreak(value: RichTextValue): RichTextValue {
  const { formats, start = value.text.length, end = start } = value;
  const around = formats[start - 1]?.filter((format) => formats[end]?.includes(format));
  return insert(value, withFormats('\n', around?.length ? around : undefined));
}

type Replacement = string | RichTextValue;

/**
 * Does what `String.replace` does to a plain text, except that "$" has no special meaning. A
 * replacing text gets the formats of the first character that it replaces. The caret ends up behind
 * the last replacement, unless the selection began at the start of the text.
 */
export function replace(
  value: RichTextValue,
  pattern: string | RegExp,
  replacement: Replacement | ((match: string, ...groups: string[]) => Replacement),
): RichTextValue {
  const parts: Part[] = [];
  let { start, end } = value;
  /** Up to which offset the text has been read, and how long the result is by then. */
  let [done, length] = [0, 0];

  value.text.replace(pattern, (match, ...args) => {
    // The arguments are the captured groups, and then the offset.
    const offset = args.find((argument): argument is number => typeof argument === 'number')!;
    const given = typeof replacement === 'function' ? replacement(match, ...args) : replacement;
    const piece = typeof given === 'string' ? withFormats(given, value.formats[offset]) : given;
    parts.push({ value, start: done, end: offset }, { value: piece });
    length += offset - done + piece.text.length;
    done = offset + match.length;
    if (start) [start, end] = [length, length];
    return '';
  });
  const replaced = assemble([...parts, { value, start: done }]);
  return normaliseFormats({
    ...replaced,
    ...(start !== undefined && { start }),
    ...(end !== undefined && { end }),
  });
}

/** The selected part, or the one between two offsets; all of a value that has no selection. */
export function slice(value: RichTextValue, start = value.start, end = value.end): RichTextValue {
  return start === undefined || end === undefined
    ? { ...value }
    : assemble([{ value, start, end }]);
}

/** The parts between occurrences of a text. Each has as much of the selection as lies in it. */
export function split(value: RichTextValue, separator: string): RichTextValue[];
/** The parts before and after the selection; nothing without one. */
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

/**
 * The start and end of the selection, as far as they lie in one part or in the separator after it.
 */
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
  // A line separator beside the cut has nothing left to separate.
  let [before, after] = [start!, end!];
  while (text[before - 1] === LINE_SEPARATOR) before--;
  while (text[after] === LINE_SEPARATOR) after++;
  return [
    normaliseFormats(assemble([{ value, end: before }])),
    normaliseFormats({ ...assemble([{ value, start: after }]), start: 0, end: 0 }),
  ];
}
