/*
 * Fetches what the selectors of the same names read. The resolvers ask the site through apiFetch
 * or wait for one another through resolveSelect, and dispatch answers under the keys by which the
 * selectors look them up. Where something they build on is missing, such as a theme or a link,
 * they end without dispatching and the state stays as it was. Two of them carry a shouldInvalidate
 * function, which names the actions that make their result out of date.
 */
import { camelCase } from 'es-toolkit';
import { addQueryArgs, apiFetch } from '@/platform';
import { type Context, type EntityAction, isInvalidated } from './action';
import { readEmbedPreview } from './embed-preview';
import { loadEntityConfig, restPathOf } from './listed-entities';
import { authorsPath, type Query } from './queried-data';
import * as received from './receive-actions';
import { type EntityRecord, permissionKey, type RecordKey, recordPath } from './record';

export const getCurrentUser =
  () =>
  async ({ dispatch }: Context) =>
    dispatch(received.receiveCurrentUser(await apiFetch({ path: '/qz/v2/users/me' })));

export const getAuthors =
  (query?: Query) =>
  async ({ dispatch }: Context) => {
    const path = authorsPath(query);
    dispatch(received.receiveUserQuery(path, await apiFetch({ path })));
  };

/**
 * Takes the first theme of the list of active ones; undefined if there is no list or it is empty.
 */
const getActiveTheme = async ({ resolveSelect }: Context) =>
  (await resolveSelect.getEntityRecords('root', 'theme', { status: 'active' }))?.[0];

export const getCurrentTheme = () => async (context: Context) => {
  const theme = await getActiveTheme(context);
  if (theme) context.dispatch(received.receiveCurrentTheme(theme));
};

/**
 * The supports are a part of the theme's record, so waiting for the current theme is enough and no
 * request of its own is needed.
 */
export const getThemeSupports =
  () =>
  ({ resolveSelect }: Context) =>
    resolveSelect.getCurrentTheme();

export const getEmbedPreview =
  (url: string) =>
  async ({ dispatch }: Context) => {
    const path = addQueryArgs('/oembed/1.0/proxy', { url });
    // A failure becomes false and is still dispatched, so that an address that failed can be told
    // from one that was never fetched.
    const answer = await apiFetch({ path }).catch(() => false);
    dispatch(received.receiveEmbedPreview(url, readEmbedPreview(answer)));
  };

/**
 * The HTTP method that the site must allow for each action.
 */
const methods = { create: 'POST', read: 'GET', update: 'PUT', delete: 'DELETE' };

/**
 * Asks whether the person may do something with a resource. One request answers that for all four
 * actions: "create" sends it, the others wait for it.
 */
export const canUser =
  (action: string, resource: string, id?: RecordKey) =>
  async ({ dispatch, resolveSelect }: Context) => {
    // Only own keys count, so an inherited name such as "toString" is refused as well.
    if (!Object.hasOwn(methods, action)) throw new Error(`'${action}' is not a valid action.`);
    if (action !== 'create') {
      // The id goes along because permissions are kept for each resource and id: waiting without
      // it would fill in other keys than the one asked for.
      await resolveSelect.canUser('create', resource, id);
      return;
    }
    const path = recordPath(`/qz/v2/${resource}`, id);
    // A phone's host refuses this request, and then the permission stays unknown.
    const response = await apiFetch({ path, method: 'OPTIONS', parse: false }).catch(
      () => undefined,
    );
    if (!response) return;
    const header = response.headers?.get?.('allow');
    // The header may come as a string or as an object with an allow member. With "GET, PUT", read
    // and update are stored as true, create and delete as false; without a header all four become
    // false.
    const allowed: string = header?.allow ?? header ?? '';
    for (const [name, method] of Object.entries(methods))
      dispatch(
        received.receiveUserPermission(permissionKey(name, resource, id), allowed.includes(method)),
      );
  };

export const canUserEditEntityRecord =
  (kind: string, name: string, recordId?: RecordKey) => async (context: Context) => {
    const config = await loadEntityConfig(context, kind, name);
    // The permission is stored under the resource's REST base, not under the entity's name, and
    // the selector builds its key in the same way.
    if (config?.__unstable_rest_base)
      await context.dispatch(canUser('update', config.__unstable_rest_base, recordId));
  };

export const getAutosaves =
  (postType: string, postId: RecordKey) =>
  async ({ dispatch, resolveSelect }: Context) => {
    const description = await resolveSelect.getPostType(postType);
    if (!description) return;
    const path = `${recordPath(restPathOf(description), postId)}/autosaves?context=edit`;
    const autosaves = await apiFetch({ path });
    // An empty answer is not stored, so the selector goes on giving undefined for a post without
    // autosaves.
    if (autosaves?.length > 0) dispatch(received.receiveAutosaves(postId, autosaves));
  };

/**
 * Autosaves are fetched for the whole post, whoever the author is; the selector then picks the
 * author's one.
 */
export const getAutosave =
  (postType: string, postId: RecordKey) =>
  ({ resolveSelect }: Context) =>
    resolveSelect.getAutosaves(postType, postId);

export const __experimentalGetTemplateForLink = Object.assign(
  (link: string) =>
    async ({ dispatch, resolveSelect }: Context) => {
      const url = addQueryArgs(link, { '_qz-find-template': true });
      const answer = await apiFetch({ url }).catch(() => undefined);
      if (!answer?.data) return;
      const entity = ['postType', 'qz_template'] as const;
      // The answer is used only for its id. The full record is loaded with it and then received
      // once more as the result of the query 'find-template' for this link, which is the query the
      // selector reads.
      const template = await resolveSelect.getEntityRecord(...entity, answer.data.id);
      if (template)
        dispatch(received.receiveEntityRecords(...entity, [template], { 'find-template': link }));
    },
  { shouldInvalidate: (action: EntityAction) => isInvalidated(action, 'postType', 'qz_template') },
);

/** The address that a record names for one of its relations. */
const linkOf = (record: EntityRecord | undefined, relation: string): string | undefined =>
  record?._links?.[relation]?.[0]?.href;

/**
 * The id is reached in two steps: the active theme's record links to its global styles, and the
 * answer at that address holds the id.
 */
export const __experimentalGetCurrentGlobalStylesId = () => async (context: Context) => {
  const url = linkOf(await getActiveTheme(context), 'qz:user-global-styles');
  if (!url) return;
  const { id } = await apiFetch({ url });
  context.dispatch(received.__experimentalReceiveCurrentGlobalStylesId(id));
};

const themeStylesPath = (theme: EntityRecord) =>
  recordPath('/qz/v2/global-styles/themes', theme.stylesheet);

export const __experimentalGetCurrentThemeBaseGlobalStyles =
  () =>
  async ({ dispatch, resolveSelect }: Context) => {
    // The selector finds the styles through the current theme in the state. Waiting for that theme
    // first makes sure it is there, and its stylesheet is the key on both sides.
    const theme = await resolveSelect.getCurrentTheme();
    if (!theme) return;
    const styles = await apiFetch({ path: themeStylesPath(theme) });
    dispatch(received.__experimentalReceiveThemeBaseGlobalStyles(theme.stylesheet, styles));
  };

export const __experimentalGetCurrentThemeGlobalStylesVariations =
  () =>
  async ({ dispatch, resolveSelect }: Context) => {
    const theme = await resolveSelect.getCurrentTheme();
    if (!theme) return;
    const variations = await apiFetch({ path: `${themeStylesPath(theme)}/variations` });
    dispatch(
      received.__experimentalReceiveThemeGlobalStyleVariations(theme.stylesheet, variations),
    );
  };

/**
 * The record with its top-level keys in camel case. What is nested in it keeps the site's names.
 */
const withCamelCaseKeys = (record: EntityRecord): EntityRecord =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [camelCase(key), value]));

export const getCurrentThemeGlobalStylesRevisions = Object.assign(
  () =>
    async ({ dispatch, resolveSelect }: Context) => {
      // Each step needs the one before: the id leads to the styles record, and only that record
      // links to its revisions.
      const id = await resolveSelect.__experimentalGetCurrentGlobalStylesId();
      if (!id) return;
      const styles = await resolveSelect.getEntityRecord('root', 'globalStyles', id);
      const url = linkOf(styles, 'version-history');
      if (!url) return;
      const revisions: readonly EntityRecord[] = await apiFetch({ url });
      dispatch(received.receiveThemeGlobalStyleRevisions(id, revisions.map(withCamelCaseKeys)));
    },
  {
    // Only a save of global styles that ended without an error makes the list out of date; a
    // failed one leaves it as it is.
    shouldInvalidate: (action: EntityAction) =>
      action.type === 'SAVE_ENTITY_RECORD_FINISH' &&
      action.kind === 'root' &&
      action.name === 'globalStyles' &&
      !action.error,
  },
);

export const getBlockPatterns =
  () =>
  async ({ dispatch }: Context) => {
    const patterns: readonly EntityRecord[] = await apiFetch({
      path: '/qz/v2/block-patterns/patterns',
    });
    dispatch({ type: 'RECEIVE_BLOCK_PATTERNS', patterns: patterns.map(withCamelCaseKeys) });
  };

export const getBlockPatternCategories =
  () =>
  async ({ dispatch }: Context) => {
    const categories = await apiFetch({ path: '/qz/v2/block-patterns/categories' });
    dispatch({ type: 'RECEIVE_BLOCK_PATTERN_CATEGORIES', categories });
  };

export const getNavigationFallbackId =
  () =>
  async ({ dispatch }: Context) => {
    // With _embed the answer can bring the menu's record along, which saves a second request for
    // it.
    const path = addQueryArgs('/qz-block-editor/v1/navigation-fallback', { _embed: true });
    const fallback = await apiFetch({ path });
    // Dispatched even if the answer has no id, and before the check for an embedded record, as the
    // id is of use without one.
    dispatch(received.receiveNavigationFallbackId(fallback?.id));
    const record = fallback?._embedded?.self;
    if (!record) return;
    dispatch(received.receiveEntityRecords('postType', 'qz_navigation', record));
    // Marks the record as fetched, so that selecting it by this id doesn't ask the site again. The
    // arguments must equal those of such a call.
    dispatch.finishResolution('getEntityRecord', ['postType', 'qz_navigation', fallback.id]);
  };
