import { LINE_SEPARATOR, type RichTextValue } from './value';

/** Whether there is a caret, rather than a selected part or nothing. */
export const isCollapsed = ({ start, end }: RichTextValue): boolean =>
  start !== undefined && start === end;

/** Whether the caret stands in a line without text. */
export function isEmptyLine({ text, start, end }: RichTextValue): boolean {
  if (start !== end) return false;
  if (text === '') return true;
  if (start === undefined) return false;
  const isEdge = (character: string | undefined) =>
    character === undefined || character === LINE_SEPARATOR;
  return isEdge(text[start - 1]) && isEdge(text[start]);
}
