// What plug-ins take from the post editor's package. Some of it is the block editor's.

export { editorStore as store } from '@/post';
export { AutosaveMonitor } from '@/screen/autosave-monitor';
export { EditorHistoryRedo, EditorHistoryUndo } from '@/screen/header';
export { EditorHelpTopics } from '@/screen/help/editor-help-topics';
export { HostEditorProvider as EditorProvider } from '@/screen/host/host-editor-provider';
export { mediaUpload } from '@/screen/media/media-upload';
export { PostTitle } from '@/screen/post-title';
export {
  __unstableRichTextInputEvent,
  BlockControls,
  BlockEdit,
  BlockFormatControls,
  createCustomColorsHOC,
  DefaultBlockAppender,
  getColorClassName,
  getColorObjectByAttributeValues,
  getColorObjectByColorValue,
  InspectorControls,
  MediaPlaceholder,
  PlainText,
  RichText,
  RichTextShortcut,
  RichTextToolbarButton,
  URLInput,
  withColors,
  withFontSizes,
} from './block-editor';
export { editorApis as privateApis } from './private-apis';
