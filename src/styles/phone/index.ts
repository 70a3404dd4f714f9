export {
  BLOCK_STYLE_ATTRIBUTES,
  getBlockColors,
  getBlockPaddings,
  getBlockTypography,
  getMergedGlobalStyles,
  type MergedGlobalStyles,
} from './block-styles';
export { GlobalStylesContext, useGlobalStyles, withGlobalStyles } from './context';
export { useMobileGlobalStylesColors } from './palette';
export { getMappedValues, parseStylesVariables } from './references';
export {
  getColorsAndGradients,
  getGlobalStyles,
  normalizeFontSizes,
  type ThemeSettings,
} from './theme-settings';
export { convertUnitToMobile, getValueAndUnit, useConvertUnitToMobile } from './unit-conversion';
