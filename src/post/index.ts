export { editPostStore } from './edit-post';
export { type EditorSettings, editorStore } from './editor';
export { connectHost } from './host';
export { interfaceStore } from './interface';
export { preferencesStore } from './preferences';
export { editPostPreferences } from './screen-preferences';
export { viewportStore, watchViewport } from './viewport';
