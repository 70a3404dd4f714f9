export { coreBlocks, NEW_BLOCK_TYPES } from './core-blocks';
export { isGalleryV2Enabled, setGalleryV2Enabled } from './media/gallery/mode';
export { type BlockViews, initBlock, registerCoreBlocks } from './register-core-blocks';
export { generateAnchor, setAnchor, updateAnchor } from './text/heading/anchors';
export { migrateToListV2 } from './text/list/create-list';
export { convertToListItems, createListItem } from './text/list-item/convert-to-list-items';
export { migrateToQuoteV2 } from './text/quote/migrate-to-quote-v2';
export * from './text/table/table-state';
export { transformationCategories, transformationCategory } from './transformation-categories';
