import { type FormatList, type RichTextValue, richText } from '@/content';

/**
 * Takes out the line separator beside the caret, or at the end of the selection. The line of an
 * inner list first moves out, level by level. Gives nothing where no separator stands.
 */
export function removeLineSeparator(
  value: RichTextValue,
  isBackward = true,
): RichTextValue | undefined {
  const { text, replacements, start = 0, end = start } = value;
  const isCollapsed = start === end;
  const index = isBackward ? start - 1 : end;
  if (text[index] !== richText.LINE_SEPARATOR) return undefined;
  const wrappers = replacements[index] as FormatList | undefined;
  if (isCollapsed && wrappers?.length) {
    const changed = replacements.slice();
    changed[index] = wrappers.length > 1 ? wrappers.slice(0, -1) : undefined;
    return { ...value, replacements: changed };
  }
  return isBackward
    ? richText.remove(value, isCollapsed ? index : start, end)
    : richText.remove(value, start, isCollapsed ? end + 1 : end);
}

/** What Backspace or Delete does to a text of several lines at the edge of a line. */
export function deleteAtLineEdge(
  value: RichTextValue,
  isBackward: boolean,
): RichTextValue | undefined {
  const isFirstLineEmpty =
    isBackward && richText.isCollapsed(value) && value.start === 0 && richText.isEmptyLine(value);
  return removeLineSeparator(value, isBackward && !isFirstLineEmpty);
}
