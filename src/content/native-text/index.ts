export { FormatEdit, FormatEdit as __unstableFormatEdit } from './format-edit';
export type { EditableKeyHandler } from './keys';
export {
  NativeRichText as __experimentalRichText,
  type NativeRichTextProps,
} from './native-rich-text';
export { OrbikView } from './orbik-view/orbik-view';
export type { OrbikViewInstance, TextEvent } from './orbik-view/properties';
export type { FieldBody, Paste } from './rich-text-view';
export type { SuggestionOption } from './suggestions';
export { blurFocusedText, isTextFocused, onTextFocusChange } from './text-focus';
export { type FormatTypeOptions, useFormatTypes } from './use-format-types';
