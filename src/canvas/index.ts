export { fillsWindow } from './alignment/alignment';
export {
  AlignmentControl,
  AlignmentToolbar,
  BlockAlignmentControl,
  BlockAlignmentToolbar,
  BlockVerticalAlignmentControl,
  BlockVerticalAlignmentToolbar,
  getJustifications,
  JustifyContentControl,
} from './alignment/alignment-controls';
export { offerBlockAlignment, useOfferedAlignments } from './alignment/offer-alignment';
export type { BlockEditProps } from './block/block-edit';
export { createBlockHandlers } from './block/block-handlers';
export type { EditProps } from './block/edit-props';
export { FailedBlock } from './block/failed-block';
export { speakOfBlock } from './block/speak-of-block';
export { Warning } from './block/warning';
export { BlockList, type BlockListProps } from './block-list/block-list';
export { GridTile } from './block-list/grid-tile';
export {
  type BlockBox,
  type BlockDrop,
  dropBlocks,
  getNearestBlockIndex,
} from './dragging/drop';
export { InnerBlockList, InnerBlocks } from './inner-blocks/inner-blocks';
export { LayoutProvider } from './inner-blocks/layout';
export { BlockEditorProvider } from './provider/block-editor-provider';
export { BlockRefs } from './provider/block-refs';
export { inTitle } from './provider/keep-writing';
export { withRegistryProvider } from './provider/with-registry-provider';
export { BlockControls } from './toolbar/block-controls';
export { BlockToolbar } from './toolbar/block-toolbar';
export {
  FloatingToolbar,
  useFloatingToolbarRoom,
} from './toolbar/floating-toolbar';
export { getConversion } from './toolbar/reusable-block';
export { useEditorWrapperStyles } from './wrapper-styles';
