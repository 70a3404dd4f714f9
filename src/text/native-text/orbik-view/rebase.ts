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
