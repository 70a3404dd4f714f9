export {
  editPostPreferences,
  editPostStore,
  VIEW_AS_LINK_SELECTOR,
  VIEW_AS_PREVIEW_LINK_SELECTOR,
} from './edit-post';
export {
  EDITOR_SETTINGS_DEFAULTS,
  type EditorSettings,
  type EditorState,
  editorStore,
  type PostLock,
  type PostSaveOptions,
  storeConfig,
} from './editor';
export { connectHost, type EditorHost } from './host';
export { interfaceStore } from './interface';
export { getMetaBoxContainer } from './meta-box-requests';
export { hasSameKeys, isUpdatingSamePostProperty, shouldOverwriteState } from './post-fields';
export { type PersistenceLayer, preferencesStore } from './preferences';
export {
  localAutosaveClear,
  localAutosaveGet,
  localAutosaveSet,
  siteSavingStoreConfig,
} from './site-saving';
export { ifViewportMatches, viewportStore, watchViewport, withViewportMatch } from './viewport';
