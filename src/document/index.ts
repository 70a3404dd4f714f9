export type { InsertionMeta } from './actions/blocks';
export { BlockContext, BlockContextProvider, type BlockContextValue } from './block-context';
export { useBlockControlsVisibility } from './controls-visibility';
export {
  BlockEditContextProvider,
  type BlockEditContextValue,
  DEFAULT_BLOCK_EDIT_CONTEXT,
  useBlockEditContext,
} from './edit-context';
export { lock, unlock } from './lock';
export { getAtPath, type Path, setImmutably } from './record-path';
export { RecursionProvider, useHasRecursion } from './recursion';
export { mapRichTextSettings } from './selected-text';
export type { InserterItem, TransformItem } from './selectors/inserter-items';
export { orderBy } from './selectors/order-by';
export { PREFERENCES_DEFAULTS, SETTINGS_DEFAULTS } from './settings/defaults';
export type {
  ByOrigin,
  ColorPreset,
  FontFamilyPreset,
  FontSizePreset,
  GradientPreset,
  Origin,
  SpacingPreset,
} from './settings/preset-types';
export type {
  AllowList,
  BlockEditorSettings,
  BlockPattern,
  BlockPatternCategory,
  InserterMediaCategory,
  InserterMediaItem,
  LinkSearchOptions,
  LinkSuggestion,
  MediaUploadOptions,
  ParsedPattern,
  ReusableBlockRecord,
  UploadedMedia,
  UploadFile,
} from './settings/settings';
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
export { STORE_NAME, store, storeConfig } from './store';
export { withCorrections } from './tree/corrections';
export { watchBlocks } from './watch-blocks';
