export {
  __unstableAutocompletionItemsFill,
  __unstableAutocompletionItemsSlot,
} from './completion/completion-bar';
export { BlockCaption, Caption, type CaptionProps } from './field/caption';
export { registerCoreFormats } from './field/formats/core-formats';
export { PlainText, type PlainTextInstance, type PlainTextProps } from './field/plain-text';
export { RichText, type RichTextProps } from './field/rich-text';
export {
  __unstableRichTextInputEvent,
  RichTextShortcut,
  RichTextToolbarButton,
  type RichTextToolbarButtonProps,
} from './field/toolbar';
export { URLInput, type URLInputProps } from './field/url-input';
export {
  FormatEdit,
  FormatEdit as __unstableFormatEdit,
  type FormatTypeOptions,
  useFormatTypes,
} from './native-text/format-types';
export type { EditableKeyHandler, Paste, SuggestionOption } from './native-text/keys';
export {
  NativeRichText as __experimentalRichText,
  type NativeRichTextProps,
} from './native-text/native-rich-text';
export { OrbikView } from './native-text/orbik-view/orbik-view';
export type { OrbikViewInstance, TextEvent } from './native-text/orbik-view/properties';
export type { FieldBody } from './native-text/rich-text-view';
