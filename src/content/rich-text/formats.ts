import { __, speak, sprintf } from '@/platform';
import {
  addRuns,
  findStretch,
  isFormatEqual,
  normaliseFormats,
  type Run,
  toPositions,
  toRuns,
} from './runs';
import {
  type FormatList,
  isCollapsed,
  OBJECT_REPLACEMENT_CHARACTER,
  type RichTextFormat,
  type RichTextValue,
} from './value';

const noFormats: FormatList = [];

/** Elements in a text whose content begins on a line of its own. */
const lineElements = new Set(['div', 'li', 'p']);

/**
 * The formats that text typed at the caret will have, or those that all selected characters have.
 */
export function getActiveFormats(value: RichTextValue, none = noFormats): FormatList {
  const { formats, start, end, activeFormats } = value;
  if (start === undefined) return none;
  if (end === undefined || isCollapsed(value)) {
    if (activeFormats) return activeFormats;
    const before = formats[start - 1] ?? none;
    const after = formats[start] ?? none;
    // At the end of such a line, writing goes on in it.
    const line = before.findLastIndex(({ type }) => lineElements.has(type));
    if (before[line] !== after[line]) return before.slice(0, line + 1);
    return before.length < after.length ? before : after;
  }
  const selected: Run[] = [];
  addRuns(selected, toRuns(formats), start, end);
  const shared = selected.reduce<FormatList>(
    (candidates, run) =>
      candidates.filter((format) => run.formats?.some((other) => isFormatEqual(other, format))),
    formats[start] ?? none,
  );
  return shared.length > 0 ? shared : none;
}

export const getActiveFormat = (value: RichTextValue, type: string): RichTextFormat | undefined =>
  getActiveFormats(value).find((format) => format.type === type);

/** The object that is selected alone. */
export function getActiveObject({
  text,
  replacements,
  start,
  end,
}: RichTextValue): RichTextFormat | undefined {
  if (start === undefined || end !== start + 1) return undefined;
  if (text[start] !== OBJECT_REPLACEMENT_CHARACTER) return undefined;
  return replacements[start] as RichTextFormat | undefined;
}

const without = (formats: FormatList = [], type: string): FormatList =>
  formats.filter((format) => format.type !== type);

/** Changes the formats of all characters between two offsets. */
export function changeFormats(
  value: RichTextValue,
  start: number,
  end: number,
  change: (formats: FormatList) => FormatList,
): RichTextValue {
  const present = toRuns(value.formats);
  const runs: Run[] = [];
  addRuns(runs, present, 0, start);
  addRuns(runs, present, start, end, (formats = []) => {
    const changed = change(formats);
    return changed.length > 0 ? changed : undefined;
  });
  addRuns(runs, present, end, value.text.length);
  return normaliseFormats({ ...value, formats: toPositions(runs) });
}

/**
 * Gives the selection a format, in place of another of its type. At a caret the format goes to all
 * of the element around it that has this type, and to what is typed next.
 */
export function applyFormat(
  value: RichTextValue,
  format: RichTextFormat,
  start = value.start,
  end = value.end,
): RichTextValue {
  const { type } = format;
  const changed = { ...value, activeFormats: [...without(value.activeFormats, type), format] };
  if (start === undefined || end === undefined || start > end) return normaliseFormats(changed);
  if (start < end) {
    const selected: Run[] = [];
    addRuns(selected, toRuns(value.formats), start, end);
    // The format goes to the same depth in all characters, so that it becomes one element.
    const depth = Math.min(...selected.map(({ formats }) => without(formats, type).length));
    return changeFormats(changed, start, end, (formats) => {
      const others = without(formats, type);
      return [...others.slice(0, depth), format, ...others.slice(depth)];
    });
  }
  const formats = value.formats[start] ?? [];
  const index = formats.findIndex((other) => other.type === type);
  if (index === -1) return normaliseFormats(changed);
  const stretch = findStretch(
    toRuns(value.formats),
    start,
    (others) => others[index] === formats[index],
  );
  return changeFormats(changed, ...stretch, (others) => [
    ...others.slice(0, index),
    format,
    ...others.slice(index + 1),
  ]);
}

/** Takes all formats of a type off the selection, or off all of the element around a caret. */
export function removeFormat(
  value: RichTextValue,
  type: string,
  start = value.start,
  end = value.end,
): RichTextValue {
  const changed = { ...value, activeFormats: without(value.activeFormats, type) };
  if (start === undefined || end === undefined || start > end) return normaliseFormats(changed);
  const remove = (formats: FormatList) => without(formats, type);
  if (start !== end) return changeFormats(changed, start, end, remove);
  const format = value.formats[start]?.find((other) => other.type === type);
  if (!format) return normaliseFormats(changed);
  const stretch = findStretch(toRuns(value.formats), start, (others) => others.includes(format));
  return changeFormats(changed, ...stretch, remove);
}

/** Takes a format off when it is active, else applies it. One with a title is announced. */
export function toggleFormat(
  value: RichTextValue,
  format: RichTextFormat & { readonly title?: string },
): RichTextValue {
  const isActive = getActiveFormat(value, format.type) !== undefined;
  if (format.title)
    speak(sprintf(isActive ? __('%s removed.') : __('%s applied.'), format.title), 'assertive');
  return isActive ? removeFormat(value, format.type) : applyFormat(value, format);
}
