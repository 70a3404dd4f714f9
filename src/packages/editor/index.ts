/*
 * Gathers the names under which the editor is used from outside: parts of the block editor, the
 * store, the screen's components and the media upload. `EditorProvider` is the host's provider
 * here, not the component of the same name in the provider folder.
 */
import { HostEditorProvider } from './host/host-editor-provider';
import { lock } from './lock';

// What plug-ins take from the editor that is the block editor's.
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
  PlainText,
  RichText,
  RichTextShortcut,
  RichTextToolbarButton,
  withColors,
  withFontSizes,
} from '@/packages/block-editor';
export { editorStore as store, storeConfig } from '@/packages/editor/state';
export { Editor, type EditorProps, initializeEditor } from './editor';
export { HostEditorProvider as EditorProvider } from './host/host-editor-provider';
export { mediaUpload } from './media/media-upload';
export { AutosaveMonitor } from './screen/autosave-monitor';
export { EditorHistoryRedo, EditorHistoryUndo } from './screen/history-buttons';
export { HTMLTextInput } from './screen/html-mode/html-text-input';
export { PostTitle } from './screen/post-title';

export const privateApis = {};
// The same provider again, under a second name that isn't among the plain exports. The object
// given to `lock` must be the very one that is exported, as a copy would be a different key.
lock(privateApis, { ExperimentalEditorProvider: HostEditorProvider });
