/**
 * The escaped form of a text: `escapeHTML` for the content of an element, `escapeEditableHTML` the
 * same for rich text, `escapeAttribute` for a value between double quotes.
 */
export {
  escapeAttribute,
  escapeText as escapeEditableHTML,
  escapeText as escapeHTML,
} from 'entities/escape';

// biome-ignore lint/suspicious/noControlCharactersInRegex: they are what it looks for
const invalidInName = /[\u0000-\u0020"'<>/=\u007F-\u009F\uFDD0-\uFDEF\uFFFE\uFFFF]/;

export function isValidAttributeName(name: string): boolean {
  return name !== '' && !invalidInName.test(name);
}
