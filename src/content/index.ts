export type * from './blocks/block';
export type * from './blocks/block-type';
export { createClientId } from './blocks/client-id';
export {
  __experimentalCloneSanitizedBlock,
  __experimentalSanitizeBlockAttributes,
  cloneBlock,
  createBlock,
  normalizeBlockType,
} from './blocks/create-block';
export { BLOCK_ICON_DEFAULT, type IconRecord, normalizeIconObject } from './blocks/icon';
export {
  __experimentalGetAccessibleBlockLabel,
  __experimentalGetBlockLabel,
} from './blocks/label';
export { isUnmodifiedBlock, isUnmodifiedDefaultBlock } from './blocks/unmodified';
export type { BlockCategory } from './registry/default-categories';
export * from './registry/lookups';
export {
  registerBlockType,
  serverSideBlockDefinitions,
  unregisterBlockType,
  unstable__bootstrapServerSideBlockDefinitions,
} from './registry/register-block-type';
export { __EXPERIMENTAL_PATHS_WITH_MERGE } from './registry/setting-paths';
export { type BlockCollection, store as blocksStore } from './registry/store';
