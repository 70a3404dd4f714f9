import { type RichTextValue, richText } from '@/content';

/** What makes one text of another: what stands between two offsets gives way to other text. */
export interface TextEdit {
  readonly start: number;
  readonly end: number;
  readonly text: string;
}

/** Whether an offset lies between the two halves of an emoji or another large character. */
const isInsideCharacter = (text: string, offset: number) =>
  /^[\uD800-\uDBFF][\uDC00-\uDFFF]$/.test(text.slice(offset - 1, offset + 1));

/**
 * The smallest edit between two texts; nothing when they are the same. Where it could stand in
 * several places, as with a letter typed beside its like, it ends at the caret.
 */
export function findEdit(
  before: string,
  after: string,
  caret = after.length,
): TextEdit | undefined {
  if (before === after) return undefined;
  const shorter = Math.min(before.length, after.length);
  /** How many characters are the same at the end of both, then at their start. */
  let same = 0;
  let start = 0;
  while (
    same < shorter &&
    before.charCodeAt(before.length - same - 1) === after.charCodeAt(after.length - same - 1)
  )
    same++;
  while (start < shorter - same && before.charCodeAt(start) === after.charCodeAt(start)) start++;
  while (after.length - same < caret && before[start] === after[start] && same > 0) {
    start++;
    same--;
  }
  if (isInsideCharacter(before, start) || isInsideCharacter(after, start)) start--;
  if (
    isInsideCharacter(before, before.length - same) ||
    isInsideCharacter(after, after.length - same)
  )
    same--;
  return { start, end: before.length - same, text: after.slice(start, after.length - same) };
}

/** Where an offset is after an edit; one that the edit touches goes behind its text. */
export const moveOffset = (offset: number, { start, end, text }: TextEdit): number =>
  offset < start ? offset : start + text.length + Math.max(0, offset - end);

const noEdit: TextEdit = { start: 0, end: 0, text: '' };

/**
 * A person has made `mine` of a text while the editor made `theirs` of it: gives the person's change
 * upon the editor's text. Where both have written something, the person's comes last.
 */
export function rebase(
  base: RichTextValue,
  mine: RichTextValue,
  theirs: RichTextValue,
): RichTextValue {
  const over = findEdit(base.text, theirs.text, theirs.end) ?? noEdit;
  const edit = findEdit(base.text, mine.text, mine.end);
  const { start = 0, end = start, activeFormats } = mine;
  if (!edit)
    return { ...theirs, start: moveOffset(start, over), end: moveOffset(end, over), activeFormats };

  const isAround = edit.start < over.start && edit.end > over.end;
  // What the editor has put into a part or at its end stays when the person removes the part.
  const kept = isAround ? over.text.length : 0;
  const from = moveOffset(edit.start, over);
  const to =
    edit.end > over.end
      ? moveOffset(edit.end, over)
      : Math.max(from, Math.min(edit.end, over.start));
  const typedEnd = edit.start + edit.text.length;
  const piece = richText.concat(
    richText.slice(theirs, over.start, over.start + kept),
    richText.slice(mine, edit.start, typedEnd),
  );
  const merged = richText.insert(theirs, piece, from, to);

  /** From a place in the person's text to the same one in the merged text. */
  const move = (offset: number) => {
    if (offset < edit.start) return moveOffset(offset, over);
    if (offset <= typedEnd) return from + kept + offset - edit.start;
    return moveOffset(offset - typedEnd + edit.end, over) - to + from + piece.text.length;
  };
  return { ...merged, start: move(start), end: move(end), activeFormats };
}
