// Inline text with formats. A value (`value.ts`) is made from HTML or plain text by `create`, changed
// by the operations here, each of which gives a new value, and written by `toHTMLString`. Which
// elements count as formats is decided by the registered format types.

export { useAnchor, useAnchorRef, type VirtualAnchor } from './anchor';
export { __unstableCreateElement, type CreateOptions, create, type TreeRange } from './create';
export {
  concat,
  insert,
  insertLineBreak,
  insertLineSeparator,
  insertObject,
  join,
  remove,
  replace,
  slice,
  split,
} from './editing';
export {
  type FormatSettings,
  type FormatType,
  registerFormatType,
  richTextStore as store,
  unregisterFormatType,
} from './format-types';
export {
  applyFormat,
  changeFormats,
  getActiveFormat,
  getActiveFormats,
  getActiveObject,
  removeFormat,
  toggleFormat,
} from './formats';
export { isFormatEqual } from './runs';
export { toHTMLString } from './to-html-string';
export {
  type FormatList,
  getTextContent,
  isCollapsed,
  isEmpty,
  isEmptyLine,
  LINE_SEPARATOR,
  type RichTextFormat,
  type RichTextValue,
  removeReservedCharacters,
} from './value';
