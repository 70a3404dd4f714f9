export { coreBlocks, NEW_BLOCK_TYPES } from './core-blocks';
export { getPickedFileAttributes } from './file';
export { setGalleryV2Enabled } from './gallery/mode';
export { convertToListItems } from './list-item';
export { type BlockViews, registerCoreBlocks } from './register-core-blocks';
export { createBlobURL } from './shared/blob-urls';
export { DEFAULT_FOCAL_POINT, type FocalPoint } from './shared/figure';
export type { MediaItem, MediaRecord } from './shared/picked-media';
export { getColorsBySite, getIconBySite, getNameBySite } from './social-links/social-services';
