/**
 * Write a text with the characters escaped that mean something in HTML: `escapeHTML` as the content
 * of an element, `escapeEditableHTML` as the content of rich text, `escapeAttribute` between double
 * quotes.
 */
export {
  escapeAttribute,
  escapeText as escapeEditableHTML,
  escapeText as escapeHTML,
} from 'entities/escape';
export { isValidAttributeName } from './attributes';
export { withoutClasses } from './class-names';
export { RawHTML, renderToString } from './render-to-string';
