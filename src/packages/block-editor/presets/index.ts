export { useBorderProps, useColorProps } from './inline-presets';
export {
  type MultipleOriginPresets,
  useMultipleOriginColorsAndGradients,
} from './multiple-origins';
export { useBlockSettings } from './use-block-settings';
export { useCachedTruthy } from './use-cached-truthy';
export {
  type GradientAttributes,
  useGradient as __experimentalUseGradient,
  withGradient,
} from './use-gradient';
export { type ColorSpecification, createCustomColorsHOC, withColors } from './with-colors';
export { withFontSizes } from './with-font-sizes';
