export { DEFAULT_ENTITY_KEY, type EntityConfig, getEditedPostTypes } from './entity-config';
export { EntityProvider, type EntityProviderProps, useEntityId } from './entity-provider';
export {
  __experimentalUseEntityRecord,
  __experimentalUseEntityRecords,
  __experimentalUseResourcePermissions,
} from './former-hook-names';
export { __experimentalFetchLinkSuggestions } from './link-suggestions';
export { restPathOf } from './listed-entities';
export { computeContent, readContent } from './post-content';
export type { Query } from './query-parts';
export type { Edits, EntityRecord, RecordKey } from './record';
export { recordPath } from './record-path';
export { ReusableBlocksMenuItems, reusableBlocksStore } from './reusable-blocks';
export { store } from './store';
export { __experimentalFetchUrlData } from './url-details';
export { useEntityBlockEditor } from './use-entity-block-editor';
export { useEntityProp } from './use-entity-prop';
export { useEntityRecord, useEntityRecords } from './use-entity-record';
export { useResourcePermissions } from './use-resource-permissions';
