export type { InsertionMeta } from './actions/action';
export * from './block-context';
export { getAtPath, type Path, setImmutably } from './record-path';
export { mapRichTextSettings } from './selected-text';
export type { InserterItem, TransformItem } from './selectors/inserter-items';
export { PREFERENCES_DEFAULTS, SETTINGS_DEFAULTS } from './settings/defaults';
export type * from './settings/settings';
export type * from './settings/theme';
export { useSetting, useSettings } from './settings/use-setting';
export type {
  BlockListSettings,
  BlockSelection,
  EditorMode,
  InitialPosition,
  InsertionPoint,
  InsertUsage,
  SelectionPoint,
  TemplateLock,
} from './state';
export { blockEditorStore, lock, STORE_NAME, storeConfig, unlock, watchBlocks } from './store';
export { withCorrections } from './tree/document';
