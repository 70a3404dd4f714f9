export { BlockIcon, type BlockIconProps } from './block-icon';
export { BlockVariationPicker, VariationControl } from './block-variation-picker';
export { getCopiedBlocks, setClipboard } from './copied-blocks';
export { Inserter, type InserterToggleProps } from './inserter';
export { InsertionPointMarker } from './insertion-point-marker';
export { createBlockOf, filterInserterItems } from './items';
export { searchBlockItems } from './search';
