/*
 * Reads from the state what the resolvers of the same names have stored; nothing here sends a
 * request by itself. Keys are built by the functions that also serve the storing side, authorsPath
 * and permissionKey, so a change to either affects both. Two selectors look at the progress of a
 * fetch instead of the state, and reach the store through createRegistrySelector for that.
 */
import { createRegistrySelector, createSelector, deprecated } from '@/platform';
import { STORE_NAME } from './action';
import type { EmbedPreview } from './embed-preview';
import { authorsPath, type Query } from './queried-data';
import { type EntityRecord, own, permissionKey, type RecordKey } from './record';
import {
  getEditedEntityRecord,
  getEntityConfig,
  getEntityRecord,
  getEntityRecords,
} from './record-selectors';
import type { State } from './state';

export const getCurrentUser = (state: State): EntityRecord => state.currentUser;

/**
 * Mapping the ids makes a new array, so the result is remembered for as long as state.users is the
 * same object. An unknown query gives an empty list.
 */
export const getUserQueryResults = createSelector(
  (state: State, queryID: string): readonly EntityRecord[] =>
    (own(state.users.queries, queryID) ?? []).map((id) => own(state.users.byId, id)!),
  (state) => [state.users],
);

export function getAuthors(state: State, query?: Query) {
  deprecated("select( 'core' ).getAuthors()", {
    since: '5.9',
    alternative: "select( 'core' ).getUsers({ who: 'authors' })",
  });
  return getUserQueryResults(state, authorsPath(query));
}

/**
 * The state keeps only the theme's key here; the record itself lies among the entity records.
 */
export const getCurrentTheme = (state: State): EntityRecord | undefined =>
  getEntityRecord(state, 'root', 'theme', state.currentTheme);

/**
 * One shared object, so that repeated calls without a theme give the same reference and don't look
 * like a change.
 */
const noSupports = {};

export const getThemeSupports = (state: State): EntityRecord =>
  getCurrentTheme(state)?.theme_supports ?? noSupports;

export const __experimentalGetCurrentGlobalStylesId = (state: State): RecordKey =>
  state.currentGlobalStylesId;

/**
 * Null means that no current theme is known, undefined that the theme is there but its styles are
 * not.
 */
export function __experimentalGetCurrentThemeBaseGlobalStyles(state: State) {
  const theme = getCurrentTheme(state);
  return theme ? own(state.themeBaseGlobalStyles, theme.stylesheet) : null;
}

export function __experimentalGetCurrentThemeGlobalStylesVariations(state: State) {
  const theme = getCurrentTheme(state);
  return theme ? own(state.themeGlobalStyleVariations, theme.stylesheet) : null;
}

export function getCurrentThemeGlobalStylesRevisions(state: State) {
  const id = state.currentGlobalStylesId;
  return id ? own(state.themeGlobalStyleRevisions, id) : null;
}

export function __experimentalGetTemplateForLink(state: State, link: string) {
  const records = getEntityRecords(state, 'postType', 'qz_template', { 'find-template': link });
  // The edited record is given, so unsaved changes to the template show. A missing list and an
  // empty one both give null.
  return records?.length
    ? getEditedEntityRecord(state, 'postType', 'qz_template', records[0].id)
    : null;
}

export const getBlockPatterns = (state: State) => state.blockPatterns;
export const getBlockPatternCategories = (state: State) => state.blockPatternCategories;
export const getNavigationFallbackId = (state: State) => state.navigationFallbackId;

/** What the site's proxy has told of an address to embed; false after a failed fetch. */
export const getEmbedPreview = (state: State, url: string): EmbedPreview | false | undefined =>
  own(state.embedPreviews, url);

/** Whether the site had nothing better to show than a link to the address. */
export function isPreviewEmbedFallback(state: State, url: string): boolean {
  // Neither a missing preview nor a false one counts as a fallback. Otherwise the markup must
  // match the plain link to the letter.
  const preview = getEmbedPreview(state, url);
  return Boolean(preview) && (preview as EmbedPreview).html === `<a href="${url}">${url}</a>`;
}

export const isRequestingEmbedPreview = createRegistrySelector(
  (select) =>
    (_state: State, url: string): boolean =>
      select(STORE_NAME).isResolving('getEmbedPreview', [url]),
);

/**
 * Whether the person may do something with a resource; undefined while the site hasn't answered.
 */
export const canUser = (
  state: State,
  action: string,
  resource?: string,
  id?: RecordKey,
): boolean | undefined => own(state.userPermissions, permissionKey(action, resource, id));

export function canUserEditEntityRecord(
  state: State,
  kind: string,
  name: string,
  recordId?: RecordKey,
): boolean | undefined {
  const config = getEntityConfig(state, kind, name);
  // An entity without a loaded config gives false, not undefined. Otherwise the key is, for
  // example, 'update/posts/5' for the base 'posts' and the id 5.
  return config ? canUser(state, 'update', config.__unstable_rest_base, recordId) : false;
}

/**
 * Autosaves are kept by the post's id alone; the type matters to the resolver, which needs it for
 * the path.
 */
export const getAutosaves = (
  state: State,
  _postType: string,
  postId: RecordKey,
): readonly EntityRecord[] | undefined => own(state.autosaves, postId);

export const getAutosave = (
  state: State,
  postType: string,
  postId: RecordKey,
  authorId: RecordKey,
): EntityRecord | undefined =>
  authorId === undefined
    ? undefined
    : getAutosaves(state, postType, postId)?.find(({ author }) => author === authorId);

/**
 * Tells a post without autosaves from one not asked about yet, as getAutosaves gives undefined for
 * both.
 */
export const hasFetchedAutosaves = createRegistrySelector(
  (select) =>
    (_state: State, postType: string, postId: RecordKey): boolean =>
      select(STORE_NAME).hasFinishedResolution('getAutosaves', [postType, postId]),
);
