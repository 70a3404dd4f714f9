export { convertUnitToMobile, getValueAndUnit, toPixels, useConvertUnitToMobile } from './lengths';
export {
  BLOCK_STYLE_ATTRIBUTES,
  GlobalStylesContext,
  getBlockColors,
  getBlockPaddings,
  getBlockTypography,
  getMergedGlobalStyles,
  type MergedGlobalStyles,
  useGlobalStyles,
  withGlobalStyles,
} from './look';
export {
  getColorsAndGradients,
  getGlobalStyles,
  getMappedValues,
  normalizeFontSizes,
  parseStylesVariables,
  type ThemeSettings,
} from './read-theme';
export { needsLightText } from './readable';
