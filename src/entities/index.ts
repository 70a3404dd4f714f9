export {
  computeContent,
  DEFAULT_ENTITY_KEY,
  type EntityConfig,
  getEditedPostTypes,
  readContent,
} from './entity-config';
export {
  EntityProvider,
  type EntityProviderProps,
  useEntityBlockEditor,
  useEntityId,
  useEntityProp,
} from './entity-provider';
export { __experimentalFetchLinkSuggestions, __experimentalFetchUrlData } from './links';
export { restPathOf } from './listed-entities';
export type { Query } from './queried-data';
export { type Edits, type EntityRecord, type RecordKey, recordPath } from './record';
export { ReusableBlocksMenuItems, reusableBlocksStore } from './reusable-blocks';
export { coreStore } from './store';
export {
  __experimentalUseEntityRecord,
  __experimentalUseEntityRecords,
  __experimentalUseResourcePermissions,
  useEntityRecord,
  useEntityRecords,
  useResourcePermissions,
} from './use-entity-record';
