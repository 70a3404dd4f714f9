import { deprecated } from '@/platform';
import type { EntityAction } from './action';
import type { EmbedPreview } from './embed-preview';
import type { EntityConfig } from './entity-config';
import type { Query } from './queried-data';
import type { Edits, EntityRecord, RecordKey } from './record';

type OneOrMore<Value> = Value | readonly Value[];

const toList = <Value>(value: OneOrMore<Value>): readonly Value[] =>
  Array.isArray(value) ? value : [value as Value];

/** The record without the placeholder title of a new post, which isn't shown to be edited. */
const withoutAutoTitle = (record: EntityRecord): EntityRecord =>
  record?.status === 'auto-draft' ? { ...record, title: '' } : record;

/**
 * Stores records as the site has them. With a query they are that query's result; `edits` is what
 * a save has sent, `invalidateCache` has the entity's lists fetched again.
 */
export function receiveEntityRecords(
  kind: string,
  name: string,
  records: OneOrMore<EntityRecord>,
  query?: Query,
  invalidateCache = false,
  edits?: Edits,
): EntityAction {
  const items = kind === 'postType' ? toList(records).map(withoutAutoTitle) : toList(records);
  return {
    type: 'RECEIVE_ITEMS',
    items,
    persistedEdits: edits,
    ...(query && { query }),
    kind,
    name,
    invalidateCache,
  };
}

export const removeItems = (
  kind: string,
  name: string,
  records: OneOrMore<RecordKey>,
  invalidateCache = false,
): EntityAction => ({
  type: 'REMOVE_ITEMS',
  itemIds: toList(records),
  kind,
  name,
  invalidateCache,
});

export const addEntities = (entities: readonly EntityConfig[]): EntityAction => ({
  type: 'ADD_ENTITIES',
  entities,
});

export const receiveUserQuery = (
  queryID: string,
  users: OneOrMore<EntityRecord>,
): EntityAction => ({
  type: 'RECEIVE_USER_QUERY',
  users: toList(users),
  queryID,
});

export const receiveCurrentUser = (currentUser: EntityRecord): EntityAction => ({
  type: 'RECEIVE_CURRENT_USER',
  currentUser,
});

export const receiveCurrentTheme = (currentTheme?: EntityRecord): EntityAction => ({
  type: 'RECEIVE_CURRENT_THEME',
  currentTheme,
});

export const __experimentalReceiveCurrentGlobalStylesId = (id: RecordKey): EntityAction => ({
  type: 'RECEIVE_CURRENT_GLOBAL_STYLES_ID',
  id,
});

export const __experimentalReceiveThemeBaseGlobalStyles = (
  stylesheet: string,
  globalStyles: EntityRecord,
): EntityAction => ({ type: 'RECEIVE_THEME_GLOBAL_STYLES', stylesheet, globalStyles });

export const __experimentalReceiveThemeGlobalStyleVariations = (
  stylesheet: string,
  variations: readonly EntityRecord[],
): EntityAction => ({ type: 'RECEIVE_THEME_GLOBAL_STYLE_VARIATIONS', stylesheet, variations });

export const receiveThemeGlobalStyleRevisions = (
  currentId: RecordKey,
  revisions: readonly EntityRecord[],
): EntityAction => ({ type: 'RECEIVE_THEME_GLOBAL_STYLE_REVISIONS', currentId, revisions });

export const receiveEmbedPreview = (url: string, preview: EmbedPreview | false): EntityAction => ({
  type: 'RECEIVE_EMBED_PREVIEW',
  url,
  preview,
});

export const receiveUserPermission = (key: string, isAllowed: boolean): EntityAction => ({
  type: 'RECEIVE_USER_PERMISSION',
  key,
  isAllowed,
});

export const receiveAutosaves = (
  postId: RecordKey,
  autosaves: OneOrMore<EntityRecord>,
): EntityAction => ({
  type: 'RECEIVE_AUTOSAVES',
  postId,
  autosaves: toList(autosaves),
});

export const receiveNavigationFallbackId = (fallbackId: RecordKey): EntityAction => ({
  type: 'RECEIVE_NAVIGATION_FALLBACK_ID',
  fallbackId,
});

export function receiveThemeSupports(): EntityAction {
  deprecated("qz.data.dispatch( 'core' ).receiveThemeSupports", { since: '5.9' });
  return { type: 'DO_NOTHING' };
}

export function receiveUploadPermissions(hasUploadPermissions: boolean): EntityAction {
  deprecated("qz.data.dispatch( 'core' ).receiveUploadPermissions", {
    since: '5.9',
    alternative: 'receiveUserPermission',
  });
  return receiveUserPermission('create/media', hasUploadPermissions);
}
