/**
 * The escaped form of a text: `escapeHTML` for the content of an element, `escapeEditableHTML` the
 * same for rich text, `escapeAttribute` for a value between double quotes.
 */
export {
  escapeAttribute,
  escapeText as escapeEditableHTML,
  escapeText as escapeHTML,
} from 'entities/escape';
export { isValidAttributeName } from './attributes';
export { withoutClasses } from './class-names';
export { RawHTML, renderToString } from './render-to-string';
