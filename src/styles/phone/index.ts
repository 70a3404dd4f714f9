export {
  convertUnitToMobile,
  getEditableLength,
  getValueAndUnit,
  mostHeight,
  toPixels,
  useConvertUnitToMobile,
} from './lengths';
export {
  BLOCK_STYLE_ATTRIBUTES,
  GlobalStylesContext,
  getMergedGlobalStyles,
  type MergedGlobalStyles,
  useGlobalStyles,
} from './look';
export { getColorsAndGradients, getGlobalStyles } from './read-theme';
export { getReadableColors, needsLightText, withReadableColors } from './readable';
