// Inline text with formats. A value (`value.ts`) is made from HTML or plain text by `create`, changed
// by the operations here, each of which gives a new value, and written by `toHTMLString`. Which
// elements count as formats is decided by the registered format types.
export { getActiveFormat, getActiveFormats, getActiveObject } from './active-formats';
export { useAnchor, useAnchorRef, type VirtualAnchor } from './anchor';
export { applyFormat, changeFormats, removeFormat, toggleFormat } from './apply-format';
export { isCollapsed, isEmptyLine, isEmptyLine as __unstableIsEmptyLine } from './caret';
export { __unstableCreateElement, type CreateOptions, create, type TreeRange } from './create';
export {
  type FormatSettings,
  type FormatType,
  registerFormatType,
  store,
  unregisterFormatType,
} from './format-types';
export {
  insert,
  insertLineSeparator,
  insertLineSeparator as __unstableInsertLineSeparator,
  insertObject,
  remove,
} from './insert';
export { concat, join } from './join';
export { isFormatEqual } from './normalise-formats';
export { replace } from './replace';
export { slice, split } from './split';
export { getTextContent, isEmpty } from './text-content';
export { toHTMLString } from './to-html-string';
export {
  type FormatList,
  LINE_SEPARATOR,
  LINE_SEPARATOR as __UNSTABLE_LINE_SEPARATOR,
  type RichTextFormat,
  type RichTextValue,
} from './value';
