export { getActiveFormat, getActiveFormats, getActiveObject } from './active-formats';
export { connectFormatAnnouncer } from './announcer';
export { applyFormat, changeFormats, removeFormat, toggleFormat } from './apply-format';
export { isCollapsed, isEmptyLine, isEmptyLine as __unstableIsEmptyLine } from './caret';
export { type CreateOptions, create, type TreeRange } from './create';
export {
  type FormatType,
  registerFormatType,
  store,
  unregisterFormatType,
} from './format-types';
export {
  insert,
  insertLineSeparator as __unstableInsertLineSeparator,
  insertObject,
  remove,
} from './insert';
export { concat, join } from './join';
export { isFormatEqual, normaliseFormats } from './normalise-formats';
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
