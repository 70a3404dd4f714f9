export {
  BlockContextProvider,
  SETTINGS_DEFAULTS,
  store,
  storeConfig,
  useBlockEditContext,
  useSetting,
} from '@/packages/block-editor/state';
export {
  __experimentalGetElementClassName,
  __experimentalGetGradientClass,
  __experimentalGetGradientObjectByGradientValue,
  __experimentalGetMatchingVariation,
  getBorderClassesAndStyles as __experimentalGetBorderClassesAndStyles,
  getColorClassesAndStyles as __experimentalGetColorClassesAndStyles,
  getColorClassName,
  getColorObjectByAttributeValues,
  getColorObjectByColorValue,
  getCustomValueFromPreset,
  getFontSize,
  getFontSizeClass,
  getFontSizeObjectByValue,
  getGradientSlugByValue,
  getGradientValueBySlug,
  getPxFromCssUnit,
  getSpacingClassesAndStyles as __experimentalGetSpacingClassesAndStyles,
  getSpacingPresetCssVar,
  isValueSpacingPreset,
} from '@/packages/block-editor/supports';
export {
  BlockEditorProvider,
  type BlockEditorProviderProps,
} from './provider/block-editor-provider';
export { BlockRefs, BlockRefsProvider } from './provider/block-refs';
export type { BlocksOwner } from './provider/block-value-sync';
export { withOwnStores } from './provider/registry-provider';
export { useBlockValueSync } from './provider/use-block-value-sync';
