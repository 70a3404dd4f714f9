// What blocks and plug-ins take from the block editor that draws nothing, under the names by which
// they know it.

export { __experimentalGetMatchingVariation } from '@/content';
export {
  BlockContextProvider,
  RecursionProvider as __experimentalRecursionProvider,
  SETTINGS_DEFAULTS,
  store,
  storeConfig,
  useBlockEditContext,
  useHasRecursion as __experimentalUseHasRecursion,
  useSetting,
} from '@/document';
export { useCachedTruthy } from '@/platform';
export {
  __experimentalGetElementClassName,
  __experimentalGetGradientClass,
  __experimentalGetGradientObjectByGradientValue,
  __experimentalUseGradient,
  createCustomColorsHOC,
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
  useBorderProps as __experimentalUseBorderProps,
  useColorProps as __experimentalUseColorProps,
  useMultipleOriginColorsAndGradients,
  withColors,
  withFontSizes,
  withGradient,
} from '@/styles';
