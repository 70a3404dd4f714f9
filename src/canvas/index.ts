export { useBlockControlsVisibility } from '@/document';
export { BlockIcon, InsertionPointMarker } from '@/inserter';
export {
  __unstableRichTextInputEvent,
  PlainText,
  RichText,
  RichTextShortcut,
  RichTextToolbarButton,
} from '@/text';
export {
  AlignmentControl,
  AlignmentToolbar,
  BlockAlignmentControl,
  BlockAlignmentToolbar,
  BlockVerticalAlignmentControl,
  BlockVerticalAlignmentToolbar,
  JustifyContentControl,
  JustifyToolbar,
} from './alignment/alignment-controls';
export { offerBlockAlignment } from './alignment/offer-alignment';
export { BlockEdit, type BlockEditProps } from './block/block-edit';
export type { EditProps } from './block/edit-props';
export { BlockInvalidWarning } from './block/invalid-warning';
export { Warning } from './block/warning';
export { BlockList, type BlockListProps } from './block-list/block-list';
export { DefaultBlockAppender } from './block-list/default-block-appender';
export { GridTile } from './block-list/grid-tile';
export {
  InnerBlocks,
  type InnerBlocksProps,
  useInnerBlocksProps,
} from './inner-blocks/inner-blocks';
export { useBlockAlignmentOptions, useLayout } from './inner-blocks/layout';
export * from './names-for-plugins';
export { privateApis } from './private-apis';
export {
  BlockEditorProvider,
  type BlockEditorProviderProps,
} from './provider/block-editor-provider';
export { BlockRefs, BlockRefsProvider } from './provider/block-refs';
export { withOwnStores } from './provider/registry-provider';
export { useBlockValueSync } from './provider/use-block-value-sync';
export { BlockControls, BlockFormatControls } from './toolbar/block-controls';
export { BlockLabelText, useBlockLabel, useBlockSummary } from './toolbar/block-label';
export { BlockMover } from './toolbar/block-mover';
export { BlockToolbar } from './toolbar/block-toolbar';
export {
  FloatingToolbar,
  floatingToolbarRoom,
  useNestedSelection,
} from './toolbar/floating-toolbar';
export { getConversion } from './toolbar/reusable-block';
export { useBlockProps } from './use-block-props';
export { useEditorWrapperStyles } from './wrapper-styles';
