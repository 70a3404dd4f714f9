export { getBlockCSSSelector } from './block-selectors';
export * from './configuration';
export {
  DuotoneFilter as __unstableDuotoneFilter,
  DuotoneStylesheet as __unstableDuotoneStylesheet,
  DuotoneUnsetStylesheet as __unstableDuotoneUnsetStylesheet,
  getValuesFromColors as __unstableGetValuesFromColors,
  PresetDuotoneFilter as __unstablePresetDuotoneFilter,
} from './duotone';
export type { PageLayoutDefinition } from './layout-rules';
export { __EXPERIMENTAL_ELEMENTS } from './nodes';
export { useGlobalStylesOutput, useGlobalStylesOutputWithConfig } from './output';
export { transformStyles } from './scoped-styles';
export { toStyleText } from './style-text';
