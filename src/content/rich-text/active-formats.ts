/*
 * Reads formats from a rich text value: those in effect at its selection, the first of them with a
 * given type, and an object selected alone. Without a selection there are none.
 */
import { isCollapsed } from './caret';
import { isFormatEqual } from './normalise-formats';
import { addRuns, type Run, toRuns } from './runs';
import {
  type FormatList,
  OBJECT_REPLACEMENT_CHARACTER,
  type RichTextFormat,
  type RichTextValue,
} from './value';

const noFormats: FormatList = [];

/** What text typed at the caret will have, or what all selected characters have. */
export function getActiveFormats(value: RichTextValue, none = noFormats): FormatList {
  const { formats, start, end, activeFormats } = value;
  if (start === undefined) return none;
  if (end === undefined || isCollapsed(value)) {
    if (activeFormats) return activeFormats;
    const before = formats[start - 1] ?? none;
    const after = formats[start] ?? none;
    // At a border the side with fewer formats decides: between a bold letter and a plain one,
    // `[bold]` and `[]` give `[]`.
    return before.length < after.length ? before : after;
  }
  const selected: Run[] = [];
  addRuns(selected, toRuns(formats), start, end);
  // Begins with the formats of the first selected character and drops those that a run lacks; one
  // run without formats empties the list.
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
