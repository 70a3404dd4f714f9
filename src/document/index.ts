export type { InsertionMeta } from './actions/action';
export {
  BlockContext,
  BlockContextProvider,
  type BlockContextValue,
  BlockEditContextProvider,
  type BlockEditContextValue,
  RecursionProvider,
  useBlockControlsVisibility,
  useBlockEditContext,
  useHasRecursion,
} from './block-context';
export { getAtPath, setImmutably } from './record-path';
export type { InserterItem } from './selectors/inserter-items';
export { SETTINGS_DEFAULTS } from './settings/defaults';
export type * from './settings/settings';
export type * from './settings/theme';
export { keepUsablePresets } from './settings/usable-presets';
export { useSetting, useSettings } from './settings/use-setting';
export { noteSplit } from './split-blocks';
export type {
  BlockListSettings,
  BlockSelection,
  InitialPosition,
  SelectionPoint,
  TemplateLock,
} from './state';
export {
  blockEditorStore,
  lock,
  type PrivateActions,
  STORE_NAME,
  storeConfig,
  unlock,
  watchBlocks,
} from './store';
export { withCorrections } from './tree/document';
