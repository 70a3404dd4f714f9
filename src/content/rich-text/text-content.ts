import { LINE_SEPARATOR, OBJECT_REPLACEMENT_CHARACTER, type RichTextValue } from './value';

/** The plain text: without objects, each line on its own. */
export const getTextContent = ({ text }: RichTextValue): string =>
  text.replaceAll(OBJECT_REPLACEMENT_CHARACTER, '').replaceAll(LINE_SEPARATOR, '\n');

export const isEmpty = ({ text }: RichTextValue): boolean => text.length === 0;
