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
