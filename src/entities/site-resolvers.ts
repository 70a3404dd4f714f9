import { camelCase } from 'change-case';
import { type Action, addQueryArgs, apiFetch, type ProcedureContext } from '@/platform';
import { isInvalidated } from './invalidation';
import { loadEntityConfig, restPathOf } from './listed-entities';
import type { Query } from './query-parts';
import type { EntityRecord, RecordKey } from './record';
import { recordPath } from './record-path';
import { authorsPath, permissionKey } from './site-keys';

export const getCurrentUser =
  () =>
  async ({ dispatch }: ProcedureContext) =>
    dispatch.receiveCurrentUser(await apiFetch({ path: '/qz/v2/users/me' }));

export const getAuthors =
  (query?: Query) =>
  async ({ dispatch }: ProcedureContext) => {
    const path = authorsPath(query);
    dispatch.receiveUserQuery(path, await apiFetch({ path }));
  };

const getActiveTheme = async ({ resolveSelect }: ProcedureContext) =>
  (await resolveSelect.getEntityRecords('root', 'theme', { status: 'active' }))?.[0];

export const getCurrentTheme = () => async (context: ProcedureContext) => {
  const theme = await getActiveTheme(context);
  if (theme) context.dispatch.receiveCurrentTheme(theme);
};

export const getThemeSupports =
  () =>
  ({ resolveSelect }: ProcedureContext) =>
    resolveSelect.getCurrentTheme();

export const getEmbedPreview =
  (url: string) =>
  async ({ dispatch }: ProcedureContext) => {
    const path = addQueryArgs('/oembed/1.0/proxy', { url });
    const preview = await apiFetch({ path }).catch(() => false);
    dispatch.receiveEmbedPreview(url, preview);
  };

const methods = { create: 'POST', read: 'GET', update: 'PUT', delete: 'DELETE' };

/** One request answers all four actions on a resource: "create" sends it, the others wait for it. */
export const canUser =
  (action: string, resource: string, id?: RecordKey) =>
  async ({ dispatch, resolveSelect }: ProcedureContext) => {
    if (!Object.hasOwn(methods, action)) throw new Error(`'${action}' is not a valid action.`);
    if (action !== 'create') {
      await resolveSelect.canUser('create', resource, id);
      return;
    }
    const path = recordPath(`/qz/v2/${resource}`, id);
    // Refused on a phone: the permission stays unknown.
    const response = await apiFetch({ path, method: 'OPTIONS', parse: false }).catch(
      () => undefined,
    );
    if (!response) return;
    const header = response.headers?.get?.('allow');
    const allowed: string = header?.allow ?? header ?? '';
    for (const [name, method] of Object.entries(methods))
      dispatch.receiveUserPermission(permissionKey(name, resource, id), allowed.includes(method));
  };

export const canUserEditEntityRecord =
  (kind: string, name: string, recordId?: RecordKey) => async (context: ProcedureContext) => {
    const config = await loadEntityConfig(context, kind, name);
    if (config?.__unstable_rest_base)
      await context.dispatch(canUser('update', config.__unstable_rest_base, recordId));
  };

export const getAutosaves =
  (postType: string, postId: RecordKey) =>
  async ({ dispatch, resolveSelect }: ProcedureContext) => {
    const description = await resolveSelect.getPostType(postType);
    if (!description) return;
    const path = `${recordPath(restPathOf(description), postId)}/autosaves?context=edit`;
    const autosaves = await apiFetch({ path });
    if (autosaves?.length > 0) dispatch.receiveAutosaves(postId, autosaves);
  };

export const getAutosave =
  (postType: string, postId: RecordKey) =>
  ({ resolveSelect }: ProcedureContext) =>
    resolveSelect.getAutosaves(postType, postId);

export const __experimentalGetTemplateForLink = Object.assign(
  (link: string) =>
    async ({ dispatch, resolveSelect }: ProcedureContext) => {
      const url = addQueryArgs(link, { '_qz-find-template': true });
      const answer = await apiFetch({ url }).catch(() => undefined);
      if (!answer?.data) return;
      const entity = ['postType', 'qz_template'];
      const template = await resolveSelect.getEntityRecord(...entity, answer.data.id);
      if (template) dispatch.receiveEntityRecords(...entity, [template], { 'find-template': link });
    },
  { shouldInvalidate: (action: Action) => isInvalidated(action, 'postType', 'qz_template') },
);

/** The address that a record names for one of its relations. */
const linkOf = (record: EntityRecord | undefined, relation: string): string | undefined =>
  record?._links?.[relation]?.[0]?.href;

export const __experimentalGetCurrentGlobalStylesId = () => async (context: ProcedureContext) => {
  const url = linkOf(await getActiveTheme(context), 'qz:user-global-styles');
  if (!url) return;
  const { id } = await apiFetch({ url });
  context.dispatch.__experimentalReceiveCurrentGlobalStylesId(id);
};

const themeStylesPath = (theme: EntityRecord) =>
  recordPath('/qz/v2/global-styles/themes', theme.stylesheet);

export const __experimentalGetCurrentThemeBaseGlobalStyles =
  () =>
  async ({ dispatch, resolveSelect }: ProcedureContext) => {
    const theme = await resolveSelect.getCurrentTheme();
    if (!theme) return;
    const styles = await apiFetch({ path: themeStylesPath(theme) });
    dispatch.__experimentalReceiveThemeBaseGlobalStyles(theme.stylesheet, styles);
  };

export const __experimentalGetCurrentThemeGlobalStylesVariations =
  () =>
  async ({ dispatch, resolveSelect }: ProcedureContext) => {
    const theme = await resolveSelect.getCurrentTheme();
    if (!theme) return;
    const variations = await apiFetch({ path: `${themeStylesPath(theme)}/variations` });
    dispatch.__experimentalReceiveThemeGlobalStyleVariations(theme.stylesheet, variations);
  };

/** Top-level keys alone: what a record nests keeps the site's names. */
const withCamelCaseKeys = (record: EntityRecord): EntityRecord =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [camelCase(key), value]));

export const getCurrentThemeGlobalStylesRevisions = Object.assign(
  () =>
    async ({ dispatch, resolveSelect }: ProcedureContext) => {
      const id = await resolveSelect.__experimentalGetCurrentGlobalStylesId();
      if (!id) return;
      const styles = await resolveSelect.getEntityRecord('root', 'globalStyles', id);
      const url = linkOf(styles, 'version-history');
      if (!url) return;
      const revisions: readonly EntityRecord[] = await apiFetch({ url });
      dispatch.receiveThemeGlobalStyleRevisions(id, revisions.map(withCamelCaseKeys));
    },
  {
    shouldInvalidate: (action: Action) =>
      action.type === 'SAVE_ENTITY_RECORD_FINISH' &&
      action.kind === 'root' &&
      action.name === 'globalStyles' &&
      !action.error,
  },
);

export const getBlockPatterns =
  () =>
  async ({ dispatch }: ProcedureContext) => {
    const patterns: readonly EntityRecord[] = await apiFetch({
      path: '/qz/v2/block-patterns/patterns',
    });
    dispatch({ type: 'RECEIVE_BLOCK_PATTERNS', patterns: patterns.map(withCamelCaseKeys) });
  };

export const getBlockPatternCategories =
  () =>
  async ({ dispatch }: ProcedureContext) => {
    const categories = await apiFetch({ path: '/qz/v2/block-patterns/categories' });
    dispatch({ type: 'RECEIVE_BLOCK_PATTERN_CATEGORIES', categories });
  };

export const getNavigationFallbackId =
  () =>
  async ({ dispatch }: ProcedureContext) => {
    const path = addQueryArgs('/qz-block-editor/v1/navigation-fallback', { _embed: true });
    const fallback = await apiFetch({ path });
    dispatch.receiveNavigationFallbackId(fallback?.id);
    const record = fallback?._embedded?.self;
    if (!record) return;
    dispatch.receiveEntityRecords('postType', 'qz_navigation', record);
    dispatch.finishResolution('getEntityRecord', ['postType', 'qz_navigation', fallback.id]);
  };
