// What plug-ins take from the rich text's package.

export {
  __unstableCreateElement,
  applyFormat,
  concat,
  create,
  getActiveFormat,
  getActiveFormats,
  getActiveObject,
  getTextContent,
  insert,
  insertLineSeparator as __unstableInsertLineSeparator,
  insertObject,
  isCollapsed,
  isEmpty,
  isEmptyLine as __unstableIsEmptyLine,
  join,
  LINE_SEPARATOR as __UNSTABLE_LINE_SEPARATOR,
  registerFormatType,
  remove,
  removeFormat,
  replace,
  slice,
  split,
  store,
  toggleFormat,
  toHTMLString,
  unregisterFormatType,
  useAnchor,
  useAnchorRef,
} from '@/content/rich-text';
export { useFormatTypes } from '@/text/native-text/format-handlers';
export { FormatEdit as __unstableFormatEdit } from '@/text/native-text/format-types';
export { NativeRichText as __experimentalRichText } from './text-fields';
