export {
  __unstableRichTextInputEvent,
  PlainText,
  RichText,
  RichTextShortcut,
  RichTextToolbarButton,
} from '@/content/field';
export { BlockEdit, type BlockEditProps } from './canvas/block/block-edit';
export { BlockInvalidWarning } from './canvas/block/invalid-warning';
export { Warning } from './canvas/block/warning';
export { BlockList, type BlockListProps } from './canvas/block-list/block-list';
export { DefaultBlockAppender } from './canvas/block-list/default-block-appender';
export { InsertionPointMarker } from './canvas/block-list/insertion-point-marker';
export {
  InnerBlocks,
  type InnerBlocksProps,
  useInnerBlocksProps,
} from './canvas/inner-blocks/inner-blocks';
export { useBlockAlignmentOptions, useLayout } from './canvas/inner-blocks/layout';
export { BlockControls, BlockFormatControls } from './canvas/toolbar/block-controls';
export { BlockIcon } from './canvas/toolbar/block-icon';
export { BlockMover } from './canvas/toolbar/block-mover';
export { BlockToolbar } from './canvas/toolbar/block-toolbar';
export { useBlockControlsVisibility } from './canvas/toolbar/controls-visibility';
export { useBlockProps } from './canvas/use-block-props';
export { useEditorWrapperStyles } from './canvas/wrapper-styles';
export * from './headless-names';
export { privateApis } from './private-apis';
export {
  BlockEditorProvider,
  type BlockEditorProviderProps,
} from './provider/block-editor-provider';
export { BlockRefs, BlockRefsProvider } from './provider/block-refs';
export { withOwnStores } from './provider/registry-provider';
export { useBlockValueSync } from './provider/use-block-value-sync';
