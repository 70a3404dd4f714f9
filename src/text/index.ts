export { __unstableAutocompletionItemsSlot } from './completion/completion-bar';
export { BlockCaption } from './field/caption';
export { registerCoreFormats } from './field/formats/core-formats';
export { PlainText, type PlainTextInstance } from './field/plain-text';
export { RichText } from './field/rich-text';
export { URLInput } from './field/url-input';
export type { Paste } from './native-text/keys';
export { NativeRichText, type NativeRichTextProps } from './native-text/native-rich-text';
