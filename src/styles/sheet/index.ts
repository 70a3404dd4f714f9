export { getBlockCSSSelector } from './block-selectors';
export * from './configuration';
export { DuotoneFilter } from './duotone';
export type { PageLayoutDefinition } from './layout-rules';
export { __EXPERIMENTAL_ELEMENTS } from './nodes';
export { useGlobalStylesOutput, useGlobalStylesOutputWithConfig } from './output';
export { transformStyles } from './scoped-styles';
export { toStyleText } from './style-text';
