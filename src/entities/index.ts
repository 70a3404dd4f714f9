export type { EmbedPreview } from './embed-preview';
export { computeContent, getEditedPostTypes, readContent } from './entity-config';
export { EntityProvider, useEntityBlockEditor } from './entity-provider';
export { __experimentalFetchLinkSuggestions, __experimentalFetchUrlData } from './links';
export { restPathOf } from './listed-entities';
export { type Edits, type EntityRecord, type RecordKey, recordPath } from './record';
export { reusableBlocksStore } from './reusable-blocks';
export { coreStore } from './store';
export { useEntityRecord } from './use-entity-record';
