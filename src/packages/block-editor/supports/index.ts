// What a block's save function needs comes from here, whichever folder it stands in.
export {
  cleanEmptyObject,
  getCustomValueFromPreset,
  getGapCSSValue,
  getInlineStyles,
  getSpacingPresetCssVar,
  isValueSpacingPreset,
  shouldSkipSerialization,
} from '@/packages/block-editor/global-styles';
export { type Alignment, getValidAlignments, WIDE_ALIGNMENTS } from './align';
export {
  BORDER_SUPPORT_KEY,
  borderAttributesToStyle,
  borderStyleToAttributes,
  getBorderClasses,
  getMultiOriginColor,
  hasBorderSupport,
  removeBorderAttribute,
} from './border';
export {
  type ClassesAndStyles,
  getBorderClassesAndStyles,
  getColorClassesAndStyles,
  getSpacingClassesAndStyles,
} from './classes-and-styles';
export { COLOR_SUPPORT_KEY, colorAttributesToStyle, colorStyleToAttributes } from './color';
export {
  __experimentalGetGradientObjectByGradientValue,
  getColorObjectByAttributeValues,
  getColorObjectByColorValue,
  getGradientSlugByValue,
  getGradientValueBySlug,
  getMostReadableColor,
} from './color-presets';
export { type CssUnitOptions, getPxFromCssUnit } from './css-length';
export { __experimentalGetElementClassName } from './element-class-name';
export { type FontSize, getFontSize, getFontSizeObjectByValue } from './font-size-presets';
export { installBlockSupports } from './install';
export { getAlignmentsInfo } from './layout/alignments';
export {
  type AlignmentOption,
  appendSelectors,
  type BlockLayout,
  getBlockGapCSS,
  type LayoutDefinition,
  type LayoutDefinitions,
  type LayoutStyleOptions,
  type LayoutType,
} from './layout/layout-type';
export {
  type AlignmentSettings,
  getBlockAlignmentOptions,
  getLayoutType,
  getLayoutTypes,
} from './layout/layout-types';
export {
  getChildLayoutCSS,
  getLayoutClasses,
  getUsedLayout,
  LAYOUT_SUPPORT_KEY,
  type LayoutClassSettings,
} from './layout/support';
export { __experimentalGetMatchingVariation } from './matching-variation';
export {
  __experimentalGetGradientClass,
  getColorClassName,
  getFontFamilyClass,
  getFontSizeClass,
} from './preset-classes';
export { DIMENSIONS_SUPPORT_KEY, SPACING_SUPPORT_KEY } from './style';
export {
  FONT_SIZE_SUPPORT_KEY,
  LINE_HEIGHT_SUPPORT_KEY,
  TYPOGRAPHY_SUPPORT_KEY,
  TYPOGRAPHY_SUPPORT_KEYS,
} from './typography';
