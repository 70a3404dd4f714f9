// What plug-ins call some of these functions.

export {
  getAccessibleBlockLabel as __experimentalGetAccessibleBlockLabel,
  getBlockLabel as __experimentalGetBlockLabel,
} from './blocks/block-type';
export {
  cloneSanitizedBlock as __experimentalCloneSanitizedBlock,
  sanitizeBlockAttributes as __experimentalSanitizeBlockAttributes,
} from './blocks/create-block';
export { getMatchingVariation as __experimentalGetMatchingVariation } from './registry/lookups';
export { getInnerBlocksProps as __unstableGetInnerBlocksProps } from './saving/save-props';
export { serializeAndClean as __unstableSerializeAndClean } from './saving/serialize';
