export { registerCoreFormats } from './formats/core-formats';
export { PlainText, type PlainTextInstance, type PlainTextProps } from './plain-text';
export { RichText, type RichTextProps } from './rich-text';
export {
  __unstableRichTextInputEvent,
  RichTextShortcut,
  RichTextToolbarButton,
  type RichTextToolbarButtonProps,
} from './toolbar/format-toolbar';
