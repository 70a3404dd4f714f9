// What blocks and plug-ins take from the block editor that draws nothing, under the names by which
// they know it.
export {
  __experimentalUseGradient,
  createCustomColorsHOC,
  useBorderProps as __experimentalUseBorderProps,
  useCachedTruthy,
  useColorProps as __experimentalUseColorProps,
  useMultipleOriginColorsAndGradients,
  withColors,
  withFontSizes,
  withGradient,
} from '@/packages/block-editor/presets';
export {
  BlockContextProvider,
  RecursionProvider as __experimentalRecursionProvider,
  SETTINGS_DEFAULTS,
  store,
  storeConfig,
  useBlockEditContext,
  useHasRecursion as __experimentalUseHasRecursion,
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
