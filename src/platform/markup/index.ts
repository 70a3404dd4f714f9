export { escapeAttribute, escapeEditableHTML, escapeHTML, isValidAttributeName } from './escape';
export { RawHTML } from './raw-html';
export { renderToString } from './render-to-string';
