export * from './css-length';
export * from './css-unit-value';
export { getValidAlignments, WIDE_ALIGNMENTS } from './supports/align';
export {
  BORDER_SUPPORT_KEY,
  borderAttributesToStyle,
  borderStyleToAttributes,
  getBorderClasses,
  getBorderClassesAndStyles,
  getMultiOriginColor,
  hasBorderSupport,
  removeBorderAttribute,
} from './supports/border';
export * from './supports/border-sides';
export {
  __experimentalGetGradientObjectByGradientValue,
  COLOR_SUPPORT_KEY,
  colorAttributesToStyle,
  colorStyleToAttributes,
  getColorClassesAndStyles,
  getColorObjectByAttributeValues,
  getColorObjectByColorValue,
  getGradientSlugByValue,
  getGradientValueBySlug,
  getMostReadableColor,
} from './supports/color';
export { installBlockSupports } from './supports/install';
export {
  type AlignmentSettings,
  type BlockLayout,
  getBlockAlignmentOptions,
  getChildLayoutCSS,
  getLayoutClasses,
  getUsedLayout,
  LAYOUT_SUPPORT_KEY,
} from './supports/layout';
export * from './supports/layout-types';
export {
  createCustomColorsHOC,
  useBorderProps,
  useColorProps,
  useGradient as __experimentalUseGradient,
  withColors,
  withFontSizes,
  withGradient,
} from './supports/preset-attributes';
export {
  DIMENSIONS_SUPPORT_KEY,
  getSpacingClassesAndStyles,
  SPACING_SUPPORT_KEY,
} from './supports/style';
export {
  type SupportAttributes,
  shouldSkipSerialization,
  transformStyles,
} from './supports/support';
export {
  FONT_SIZE_SUPPORT_KEY,
  getFontSize,
  getFontSizeObjectByValue,
  LINE_HEIGHT_SUPPORT_KEY,
  TYPOGRAPHY_SUPPORT_KEY,
  TYPOGRAPHY_SUPPORT_KEYS,
} from './supports/typography';
export * from './theme/block-style-settings';
export * from './theme/class-names';
export * from './theme/configuration';
export * from './theme/fluid-font-size';
export * from './theme/palettes';
export * from './theme/references';
export * from './theme/spacing';
export * from './theme/style-rules';
