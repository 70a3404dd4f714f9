export {
  BLOCK_STYLE_SETTING_PATHS,
  type BlockStyleSettings,
  buildBlockStyleSettings,
  narrowBlockStyleSettings,
} from './block-style-settings';
export { cleanEmptyObject } from './clean-empty-object';
export {
  areGlobalStyleConfigsEqual,
  type GlobalStyles,
  type GlobalStylesConfig,
  getGlobalSetting,
  getGlobalStyle,
  type SettingsTree,
  type StylesTree,
} from './configuration';
export {
  DEFAULT_GLOBAL_STYLES_CONTEXT,
  GlobalStylesContext,
  type GlobalStylesContextValue,
  useGlobalSetting,
  useGlobalStyle,
  useGlobalStylesReset,
} from './context';
export {
  type FluidFontSize,
  getComputedFluidTypographyValue,
  getTypographyFontSizeValue,
  getTypographyValueAndUnit,
  roundToPrecision,
  type TypographySettings,
} from './fluid-font-size';
export { kebabCase } from './kebab-case';
export { lock, unlock } from './lock';
export {
  type ColorGroup,
  type GradientGroup,
  getColorsPerOrigin,
  getGradientsPerOrigin,
  type PaletteSettings,
  useColorsPerOrigin,
  useGradientsPerOrigin,
} from './palette-origins';
export {
  type ByOrigin,
  type ColorPreset,
  type FontFamilyPreset,
  type FontSizePreset,
  type GradientPreset,
  type Origin,
  PRESET_METADATA,
  type PresetKind,
  type SpacingPreset,
  STYLE_PATH_TO_CSS_VAR_INFIX,
  STYLE_PATH_TO_PRESET_BLOCK_ATTRIBUTE,
} from './presets';
export { getAtPath, type Path, setImmutably } from './record-path';
export {
  ROOT_BLOCK_NAME,
  ROOT_BLOCK_SELECTOR,
  ROOT_BLOCK_SUPPORTS,
  scopeSelector,
} from './root-node';
export { shouldSkipSerialization } from './skip-serialization';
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
} from './spacing';
export {
  type BlockStyleObject,
  compileCSS,
  getCSSRules,
  getInlineStyles,
  type InlineStyle,
  type StyleReference,
  type StyleRule,
} from './style-rules';
export { getSupportedStyles, useSettingsForBlockElement } from './supported-styles';
export { transformStyles } from './transform-styles';
export {
  expandVarShorthand,
  getPresetVariableFromValue,
  getValueFromVariable,
} from './value-reference';
