export { useBorderProps, useColorProps } from './presets/inline-presets';
export {
  type MultipleOriginPresets,
  useMultipleOriginColorsAndGradients,
} from './presets/multiple-origins';
export { useBlockSettings } from './presets/use-block-settings';
export { useCachedTruthy } from './presets/use-cached-truthy';
export {
  type GradientAttributes,
  useGradient as __experimentalUseGradient,
  withGradient,
} from './presets/use-gradient';
export { type ColorSpecification, createCustomColorsHOC, withColors } from './presets/with-colors';
export { withFontSizes } from './presets/with-font-sizes';
export { type Alignment, getValidAlignments, WIDE_ALIGNMENTS } from './supports/align';
export {
  BORDER_SUPPORT_KEY,
  borderAttributesToStyle,
  borderStyleToAttributes,
  getBorderClasses,
  getMultiOriginColor,
  hasBorderSupport,
  removeBorderAttribute,
} from './supports/border';
export {
  type ClassesAndStyles,
  getBorderClassesAndStyles,
  getColorClassesAndStyles,
  getSpacingClassesAndStyles,
} from './supports/classes-and-styles';
export {
  COLOR_SUPPORT_KEY,
  colorAttributesToStyle,
  colorStyleToAttributes,
} from './supports/color';
export {
  __experimentalGetGradientObjectByGradientValue,
  getColorObjectByAttributeValues,
  getColorObjectByColorValue,
  getGradientSlugByValue,
  getGradientValueBySlug,
  getMostReadableColor,
} from './supports/color-presets';
export { type CssUnitOptions, getPxFromCssUnit } from './supports/css-length';
export { __experimentalGetElementClassName } from './supports/element-class-name';
export { type FontSize, getFontSize, getFontSizeObjectByValue } from './supports/font-size-presets';
export { installBlockSupports } from './supports/install';
export { getAlignmentsInfo } from './supports/layout/alignments';
export {
  type AlignmentOption,
  appendSelectors,
  type BlockLayout,
  getBlockGapCSS,
  type LayoutDefinition,
  type LayoutDefinitions,
  type LayoutStyleOptions,
  type LayoutType,
} from './supports/layout/layout-type';
export {
  type AlignmentSettings,
  getBlockAlignmentOptions,
  getLayoutType,
  getLayoutTypes,
} from './supports/layout/layout-types';
export {
  getChildLayoutCSS,
  getLayoutClasses,
  getUsedLayout,
  LAYOUT_SUPPORT_KEY,
  type LayoutClassSettings,
} from './supports/layout/support';
export { __experimentalGetMatchingVariation } from './supports/matching-variation';
export { DIMENSIONS_SUPPORT_KEY, SPACING_SUPPORT_KEY } from './supports/style';
export type { SupportAttributes } from './supports/support-attributes';
export {
  FONT_SIZE_SUPPORT_KEY,
  LINE_HEIGHT_SUPPORT_KEY,
  TYPOGRAPHY_SUPPORT_KEY,
  TYPOGRAPHY_SUPPORT_KEYS,
} from './supports/typography';
export {
  BLOCK_STYLE_SETTING_PATHS,
  type BlockStyleSettings,
  buildBlockStyleSettings,
  narrowBlockStyleSettings,
} from './theme/block-style-settings';
export { cleanEmptyObject } from './theme/clean-empty-object';
export {
  areGlobalStyleConfigsEqual,
  type GlobalStyles,
  type GlobalStylesConfig,
  getGlobalSetting,
  getGlobalStyle,
  type SettingsTree,
  type StylesTree,
} from './theme/configuration';
export {
  DEFAULT_GLOBAL_STYLES_CONTEXT,
  GlobalStylesContext,
  type GlobalStylesContextValue,
  useGlobalSetting,
  useGlobalStyle,
  useGlobalStylesReset,
} from './theme/context';
export {
  type FluidFontSize,
  getComputedFluidTypographyValue,
  getTypographyFontSizeValue,
  getTypographyValueAndUnit,
  roundToPrecision,
  type TypographySettings,
} from './theme/fluid-font-size';
export {
  type ColorGroup,
  type GradientGroup,
  getColorsPerOrigin,
  getGradientsPerOrigin,
  type PaletteSettings,
  useColorsPerOrigin,
  useGradientsPerOrigin,
} from './theme/palette-origins';
export {
  __experimentalGetGradientClass,
  getColorClassName,
  getFontFamilyClass,
  getFontSizeClass,
  kebabCase,
} from './theme/preset-names';
export {
  PRESET_METADATA,
  type PresetKind,
  STYLE_PATH_TO_CSS_VAR_INFIX,
  STYLE_PATH_TO_PRESET_BLOCK_ATTRIBUTE,
} from './theme/presets';
export {
  ROOT_BLOCK_NAME,
  ROOT_BLOCK_SELECTOR,
  ROOT_BLOCK_SUPPORTS,
  scopeSelector,
} from './theme/root-node';
export { shouldSkipSerialization } from './theme/skip-serialization';
export {
  ALL_SIDES,
  type BlockGap,
  DEFAULT_VALUES,
  getAllRawValue,
  getCustomValueFromPreset,
  getGapBoxControlValueFromStyle,
  getGapCSSValue,
  getPresetValueFromCustomValue,
  getSliderValueFromPreset,
  getSpacingPresetCssVar,
  getSpacingPresetSlug,
  isValueSpacingPreset,
  isValuesDefined,
  isValuesMixed,
  LABELS,
  type SideValues,
} from './theme/spacing';
export {
  type BlockStyleObject,
  compileCSS,
  getCSSRules,
  getInlineStyles,
  type InlineStyle,
  type StyleReference,
  type StyleRule,
} from './theme/style-rules';
export { getSupportedStyles, useSettingsForBlockElement } from './theme/supported-styles';
export { transformStyles } from './theme/transform-styles';
export {
  expandVarShorthand,
  getPresetVariableFromValue,
  getValueFromVariable,
} from './theme/value-reference';
