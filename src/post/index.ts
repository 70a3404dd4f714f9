export {
  editPostPreferences,
  editPostStore,
  VIEW_AS_LINK_SELECTOR,
  VIEW_AS_PREVIEW_LINK_SELECTOR,
} from './edit-post';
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
export { localAutosaveClear, localAutosaveGet, localAutosaveSet } from './local-autosave';
export { getMetaBoxContainer } from './meta-box-requests';
export { type PersistenceLayer, preferencesStore } from './preferences';
export { hasSameKeys, isUpdatingSamePostProperty, shouldOverwriteState } from './repeated-edits';
export { siteSavingStoreConfig } from './site-saving';
export { ifViewportMatches, viewportStore, watchViewport, withViewportMatch } from './viewport';
