export { getPxFromCssUnit, parseLength } from './css-length';
export { getValidAlignments, WIDE_ALIGNMENTS } from './supports/align';
export {
  BORDER_SUPPORT_KEY,
  borderAttributesToStyle,
  borderStyleToAttributes,
  getBorderClassesAndStyles,
  hasBorderSupport,
} from './supports/border';
export {
  type Border,
  getBorderDiff,
  getCommonBorder,
  getSplitBorders,
  hasMixedBorders,
  hasSplitBorders,
  isDefinedBorder,
  type SplitBorders,
} from './supports/border-sides';
export {
  colorAttributesToStyle,
  colorStyleToAttributes,
  getColorClassesAndStyles,
  getColorObjectByAttributeValues,
  getColorObjectByColorValue,
  getGradientSlugByValue,
  getGradientValueBySlug,
} from './supports/color';
export { installBlockSupports } from './supports/install';
export {
  type BlockLayout,
  getBlockAlignmentOptions,
  getChildLayoutCSS,
  getLayoutClasses,
  getUsedLayout,
  LAYOUT_SUPPORT_KEY,
} from './supports/layout';
export {
  getLayoutType,
  getLayoutTypes,
  type LayoutDefinition,
  type LayoutStyleOptions,
} from './supports/layout-types';
export { useBorderProps, useColorProps } from './supports/preset-attributes';
export { getSpacingClassesAndStyles } from './supports/style';
export { type SupportAttributes, shouldSkipSerialization } from './supports/support';
export {
  FONT_SIZE_SUPPORT_KEY,
  getFontSize,
  getFontSizeObjectByValue,
  LINE_HEIGHT_SUPPORT_KEY,
} from './supports/typography';
export { type BlockStyleSettings, useBlockSettings } from './theme/block-style-settings';
export {
  getColorClassName,
  getElementClassName,
  getFontSizeClass,
  getGradientClass,
  kebabCase,
} from './theme/class-names';
export { getTypographyFontSizeValue } from './theme/fluid-font-size';
export {
  type ColorGroup,
  type GradientGroup,
  getColorsPerOrigin,
  getGradientsPerOrigin,
  type PaletteSettings,
  useFontSizes,
  useGradients,
  useMobileGlobalStylesColors,
  useMultipleOriginColorsAndGradients,
  usePalette,
} from './theme/palettes';
export {
  expandVarShorthand,
  findBySlug,
  type GlobalStylesConfig,
  getPresetVariableFromValue,
  getValueFromVariable,
  PRESET_METADATA,
  type PresetKind,
  type SiteStyles,
} from './theme/references';
export {
  ALL_SIDES,
  type BlockGap,
  getAllRawValue,
  getCustomValueFromPreset,
  getGapBoxControlValueFromStyle,
  getGapCSSValue,
  getPresetValueFromCustomValue,
  getSliderValueFromPreset,
  getSpacingPresetCssVar,
  isValueSpacingPreset,
  isValuesDefined,
  isValuesMixed,
  LABELS,
  type SideValues,
} from './theme/spacing';
export { cleanEmptyObject, compileCSS, getCSSRules, scopeSelector } from './theme/style-rules';
