// What plug-ins take from the package of the site's records.

export {
  coreStore as store,
  EntityProvider,
  fetchLinkSuggestions as __experimentalFetchLinkSuggestions,
  fetchUrlData as __experimentalFetchUrlData,
  useEntityBlockEditor,
  useEntityRecord,
} from '@/entities';
export { useEntityId, useEntityProp } from '@/entities/entity-provider';
export { useEntityRecords, useResourcePermissions } from '@/entities/use-entity-record';
export {
  __experimentalUseEntityRecord,
  __experimentalUseEntityRecords,
  __experimentalUseResourcePermissions,
} from './former-hooks';
