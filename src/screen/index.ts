import { HostEditorProvider } from './host/host-editor-provider';
import { lock } from './lock';

export { BlockControls, BlockEdit, BlockFormatControls, DefaultBlockAppender } from '@/canvas';
export { MediaPlaceholder } from '@/media';
export { InspectorControls } from '@/panels';
export { editorStore as store, storeConfig } from '@/post';
export {
  createCustomColorsHOC,
  getColorClassName,
  getColorObjectByAttributeValues,
  getColorObjectByColorValue,
  withColors,
  withFontSizes,
} from '@/styles';
// What plug-ins take from the editor that is the block editor's.
export {
  __unstableRichTextInputEvent,
  PlainText,
  RichText,
  RichTextShortcut,
  RichTextToolbarButton,
  URLInput,
} from '@/text';
export { AutosaveMonitor } from './autosave-monitor';
export {
  type BlockEditorProps,
  Editor,
  type EditorProps,
  initializeEditor,
  ScreenRoot,
} from './editor';
export { EditorHistoryRedo, EditorHistoryUndo } from './header';
export { EditorHelpTopics } from './help/editor-help-topics';
export { HostEditorProvider as EditorProvider } from './host/host-editor-provider';
export { HTMLTextInput } from './html-mode/html-text-input';
export { mediaUpload } from './media/media-upload';
export { PostTitle } from './post-title';

export const privateApis = {};
lock(privateApis, { ExperimentalEditorProvider: HostEditorProvider });
