import { type RichTextValue, richText } from '@/content';
import { findEdit, moveOffset, type TextEdit } from './text-edit';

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

  const from = moveOffset(edit.start, over);
  // What the editor has put at the end of a removed part stays.
  const to =
    edit.end > over.end
      ? moveOffset(edit.end, over)
      : Math.max(from, Math.min(edit.end, over.start));
  const typedEnd = edit.start + edit.text.length;
  const merged = richText.insert(theirs, richText.slice(mine, edit.start, typedEnd), from, to);

  /** From a place in the person's text to the same one in the merged text. */
  const move = (offset: number) => {
    if (offset < edit.start) return moveOffset(offset, over);
    if (offset <= typedEnd) return from + offset - edit.start;
    return moveOffset(offset - typedEnd + edit.end, over) - to + from + edit.text.length;
  };
  return { ...merged, start: move(start), end: move(end), activeFormats };
}
