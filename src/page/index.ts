export { BlockSettings, type BlockSettingsProps, BlockSettingsSlot } from './block-settings';
export { EditorStyles, type EditorStylesProps } from './editor-styles';
export { installPageCanvas } from './install';
export { LayoutStyle } from './layout/layout-style';
export { useLayoutClasses, useLayoutStyles } from './layout/layout-support';
export type { PageBlockProps, SupportedBlockProps } from './page-block';
export { StyleElementContext } from './style-element';
export { useBlockElement, useBlockRef, useBlockRefProvider } from './supports/block-elements';
