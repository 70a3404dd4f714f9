export { BlockIcon, type BlockIconProps } from './block-icon';
export { BlockVariationPicker } from './block-variation-picker';
export { getClipboard, getCopiedBlocks, setClipboard } from './copied-blocks';
export { Inserter, type InserterProps, type InserterToggleProps } from './inserter';
export { InserterButton, type InserterButtonProps } from './inserter-button';
export { InsertionPointMarker } from './insertion-point-marker';
export { createBlockOf, filterInserterItems, type OfferedItem } from './items';
export { searchBlockItems, searchItems } from './search';
