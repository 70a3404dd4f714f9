export { editPostPreferences, editPostStore } from './edit-post';
export { editorStore, storeConfig } from './editor';
export {
  EDITOR_SETTINGS_DEFAULTS,
  type EditorSettings,
  type EditorState,
  type PostLock,
  type PostSaveOptions,
} from './editor-state';
export { connectHost, type EditorHost } from './host';
export { interfaceStore } from './interface';
export { type PersistenceLayer, preferencesStore } from './preferences';
export {
  ifViewportMatches,
  viewportStore,
  watchViewport,
  withViewportMatch,
} from './viewport';
