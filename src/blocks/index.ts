export { coreBlocks, getTypeTitle, NEW_BLOCK_TYPES } from './core-blocks';
export { offerVantrelEmbeds } from './embed/plugin-providers';
export { createUpgradedEmbedBlock } from './embed/provider';
export { getPickedFileAttributes } from './file';
export { setGalleryV2Enabled } from './gallery/mode';
export {
  getDestinationLabels,
  getLinkDestination,
  LINK_DESTINATION_NONE,
  mapLinkChanges,
} from './image/links';
export { getPickedImageAttributes, getSizeOptions } from './image/picked-image';
export type { ImageAttributes } from './image/saved-form';
export { convertToListItems } from './list-item';
export { type BlockViews, registerCoreBlocks } from './register-core-blocks';
export {
  pluginBlocks,
  registerLayoutGrid,
  registerVantrelBlocks,
  removeLayoutGrid,
  removeVantrelBlocks,
} from './register-plugin-blocks';
export { createBlobURL, getBlobByURL, isBlobURL } from './shared/blob-urls';
export { DEFAULT_FOCAL_POINT, type FocalPoint, readFocalPoint } from './shared/focal-point';
export {
  isOnPhone,
  isSameFile,
  type MediaItem,
  type MediaRecord,
  readCaption,
  toCssAddress,
} from './shared/picked-media';
export { readWholeNumber } from './shared/whole-number';
export { getColorsBySite, getIconBySite, getNameBySite } from './social-links/social-services';
