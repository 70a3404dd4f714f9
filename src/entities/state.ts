import { type Action, combineReducers, type Reducer } from '@/platform';
import { type Entities, entities } from './entities';
import type { EntityRecord, RecordKey, Table } from './record';
import { type UndoHistory, undoHistory } from './undo-history';

export interface State {
  readonly terms: Table;
  readonly users: { readonly byId: Table<EntityRecord>; readonly queries: Table<RecordKey[]> };
  readonly currentTheme: string | undefined;
  readonly currentGlobalStylesId: RecordKey;
  readonly currentUser: EntityRecord;
  readonly themeGlobalStyleVariations: Table;
  readonly themeBaseGlobalStyles: Table;
  readonly themeGlobalStyleRevisions: Table;
  readonly taxonomies: readonly EntityRecord[];
  readonly entities: Entities;
  readonly undo: UndoHistory;
  /** False after a failed fetch. */
  readonly embedPreviews: Table<EntityRecord | false>;
  readonly userPermissions: Table<boolean>;
  readonly autosaves: Table<readonly EntityRecord[]>;
  readonly blockPatterns: readonly EntityRecord[];
  readonly blockPatternCategories: readonly EntityRecord[];
  readonly navigationFallbackId: RecordKey | null;
}

function users(state: State['users'] = { byId: {}, queries: {} }, action: Action): State['users'] {
  if (action.type !== 'RECEIVE_USER_QUERY') return state;
  const received = action.users as readonly EntityRecord[];
  return {
    byId: { ...state.byId, ...Object.fromEntries(received.map((user) => [user.id, user])) },
    queries: { ...state.queries, [action.queryID]: received.map((user) => user.id) },
  };
}

/** A slice that one type of action replaces. */
const replacedBy =
  <Value>(type: string, initial: Value, read: (action: Action) => Value): Reducer<Value> =>
  (state = initial, action) =>
    action.type === type ? read(action) : state;

/** A table to which one type of action adds an entry. */
const filledBy =
  <Value>(type: string, keyMember: string, member: string): Reducer<Table<Value>> =>
  (state = {}, action) =>
    action.type === type ? { ...state, [action[keyMember]]: action[member] } : state;

export const reducer = combineReducers<State>({
  terms: filledBy('RECEIVE_TERMS', 'taxonomy', 'terms'),
  users,
  currentTheme: (state, action) =>
    action.type === 'RECEIVE_CURRENT_THEME' && action.currentTheme
      ? action.currentTheme.stylesheet
      : state,
  currentGlobalStylesId: replacedBy<RecordKey>(
    'RECEIVE_CURRENT_GLOBAL_STYLES_ID',
    undefined,
    ({ id }) => id,
  ),
  currentUser: replacedBy<EntityRecord>(
    'RECEIVE_CURRENT_USER',
    {},
    ({ currentUser }) => currentUser,
  ),
  themeGlobalStyleVariations: filledBy(
    'RECEIVE_THEME_GLOBAL_STYLE_VARIATIONS',
    'stylesheet',
    'variations',
  ),
  themeBaseGlobalStyles: filledBy('RECEIVE_THEME_GLOBAL_STYLES', 'stylesheet', 'globalStyles'),
  themeGlobalStyleRevisions: filledBy(
    'RECEIVE_THEME_GLOBAL_STYLE_REVISIONS',
    'currentId',
    'revisions',
  ),
  taxonomies: replacedBy<readonly EntityRecord[]>(
    'RECEIVE_TAXONOMIES',
    [],
    ({ taxonomies }) => taxonomies,
  ),
  entities,
  undo: undoHistory,
  embedPreviews: filledBy('RECEIVE_EMBED_PREVIEW', 'url', 'preview'),
  userPermissions: filledBy('RECEIVE_USER_PERMISSION', 'key', 'isAllowed'),
  autosaves: filledBy('RECEIVE_AUTOSAVES', 'postId', 'autosaves'),
  blockPatterns: replacedBy<readonly EntityRecord[]>(
    'RECEIVE_BLOCK_PATTERNS',
    [],
    ({ patterns }) => patterns,
  ),
  blockPatternCategories: replacedBy<readonly EntityRecord[]>(
    'RECEIVE_BLOCK_PATTERN_CATEGORIES',
    [],
    ({ categories }) => categories,
  ),
  navigationFallbackId: replacedBy<RecordKey | null>(
    'RECEIVE_NAVIGATION_FALLBACK_ID',
    null,
    ({ fallbackId }) => fallbackId,
  ),
});
