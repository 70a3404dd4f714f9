/*
 * Holds the state of the core store and the reducer that computes it. Many slices come from two
 * factories, of which one replaces a value and the other adds an entry to a table, each upon one
 * type of action. Entities and undo bring reducers of their own. The outer reducer steps in only
 * when an editing session starts, and then lets the slices begin anew.
 */
import { combineReducers, type Reducer } from '@/platform';
import type { ActionOf, EntityAction } from './action';
import type { EmbedPreview } from './embed-preview';
import { type Entities, entities } from './entities';
import type { EntityRecord, RecordKey, Table } from './record';
import { type UndoHistory, undoHistory } from './undo-history';

export interface State {
  readonly terms: Table<readonly EntityRecord[]>;
  readonly users: {
    readonly byId: Table<EntityRecord>;
    /**
     * Holds only ids, in the order of the answer; the users themselves are in `byId`.
     */
    readonly queries: Table<readonly RecordKey[]>;
  };
  readonly currentTheme: string | undefined;
  readonly currentGlobalStylesId: RecordKey;
  readonly currentUser: EntityRecord;
  readonly themeGlobalStyleVariations: Table<readonly EntityRecord[]>;
  readonly themeBaseGlobalStyles: Table<EntityRecord>;
  readonly themeGlobalStyleRevisions: Table<readonly EntityRecord[]>;
  readonly taxonomies: readonly EntityRecord[];
  /**
   * The one slice that is handed on when a session starts. Its own reducer gets that action too
   * and decides what stays.
   */
  readonly entities: Entities;
  readonly undo: UndoHistory;
  /** What the site's proxy has told, by address; false after a failed fetch. */
  readonly embedPreviews: Table<EmbedPreview | false>;
  /**
   * A missing key means that no answer has come yet, which is not the same as false.
   */
  readonly userPermissions: Table<boolean>;
  readonly autosaves: Table<readonly EntityRecord[]>;
  readonly blockPatterns: readonly EntityRecord[];
  readonly blockPatternCategories: readonly EntityRecord[];
  /**
   * Starts as null, unlike `currentGlobalStylesId`, which starts as undefined.
   */
  readonly navigationFallbackId: RecordKey | null;
}

/**
 * Shared by three slices as their initial value, so a reset gives the same reference again where
 * nothing had been loaded.
 */
const noRecords: readonly EntityRecord[] = [];

type ActionType = EntityAction['type'];

/** A slice that one type of action replaces. */
const replacedBy =
  <Type extends ActionType, Value>(
    type: Type,
    initial: Value,
    read: (action: ActionOf<Type>) => Value,
  ): Reducer<Value, EntityAction> =>
  (state = initial, action) =>
    action.type === type ? read(action as ActionOf<Type>) : state;

/** A table to which one type of action adds an entry. */
const filledBy =
  <Type extends ActionType, Value>(
    type: Type,
    read: (action: ActionOf<Type>) => readonly [key: RecordKey, entry: Value],
  ): Reducer<Table<Value>, EntityAction> =>
  (state = {}, action) => {
    // The same object goes back for other actions, so what depends on this table sees no change.
    if (action.type !== type) return state;
    // Keys are stored as text, so 7 and '7' share one entry. A second answer for a key replaces
    // the first whole.
    const [key, entry] = read(action as ActionOf<Type>);
    return { ...state, [String(key)]: entry };
  };

/**
 * A slice that is absent from the given state starts from its initial value, which the reset below
 * relies on.
 */
const slices = combineReducers<State, EntityAction>({
  terms: filledBy('RECEIVE_TERMS', ({ taxonomy, terms }) => [taxonomy, terms]),
  // Each user is kept once. An answer with the users 3 and 1 puts both into `byId` and stores [3,
  // 1] for the query, so newer data of user 3 reaches `byId` without a change to older lists.
  users(state = { byId: {}, queries: {} }, action) {
    if (action.type !== 'RECEIVE_USER_QUERY') return state;
    const { users, queryID } = action;
    return {
      byId: { ...state.byId, ...Object.fromEntries(users.map((user) => [user.id, user])) },
      queries: { ...state.queries, [queryID]: users.map((user) => user.id) },
    };
  },
  // An action that brings no theme leaves the known one in place.
  currentTheme: (state, action) =>
    action.type === 'RECEIVE_CURRENT_THEME' && action.currentTheme
      ? action.currentTheme.stylesheet
      : state,
  currentGlobalStylesId: replacedBy(
    'RECEIVE_CURRENT_GLOBAL_STYLES_ID',
    undefined as RecordKey,
    ({ id }) => id,
  ),
  currentUser: replacedBy(
    'RECEIVE_CURRENT_USER',
    {} as EntityRecord,
    ({ currentUser }) => currentUser,
  ),
  themeGlobalStyleVariations: filledBy(
    'RECEIVE_THEME_GLOBAL_STYLE_VARIATIONS',
    ({ stylesheet, variations }) => [stylesheet, variations],
  ),
  themeBaseGlobalStyles: filledBy('RECEIVE_THEME_GLOBAL_STYLES', ({ stylesheet, globalStyles }) => [
    stylesheet,
    globalStyles,
  ]),
  themeGlobalStyleRevisions: filledBy(
    'RECEIVE_THEME_GLOBAL_STYLE_REVISIONS',
    ({ currentId, revisions }) => [currentId, revisions],
  ),
  taxonomies: replacedBy('RECEIVE_TAXONOMIES', noRecords, ({ taxonomies }) => taxonomies),
  entities,
  undo: undoHistory,
  embedPreviews: filledBy('RECEIVE_EMBED_PREVIEW', ({ url, preview }) => [url, preview]),
  userPermissions: filledBy('RECEIVE_USER_PERMISSION', ({ key, isAllowed }) => [key, isAllowed]),
  autosaves: filledBy('RECEIVE_AUTOSAVES', ({ postId, autosaves }) => [postId, autosaves]),
  blockPatterns: replacedBy('RECEIVE_BLOCK_PATTERNS', noRecords, ({ patterns }) => patterns),
  blockPatternCategories: replacedBy(
    'RECEIVE_BLOCK_PATTERN_CATEGORIES',
    noRecords,
    ({ categories }) => categories,
  ),
  navigationFallbackId: replacedBy(
    'RECEIVE_NAVIGATION_FALLBACK_ID',
    null as RecordKey | null,
    ({ fallbackId }) => fallbackId,
  ),
});

/** The next post may be of another site: of what is known, only the kinds of records stay. */
export const reducer: Reducer<State, EntityAction> = (state, action) =>
  action.type === 'START_EDITING_SESSION' && state
    ? slices({ entities: state.entities } as State, action)
    : slices(state, action);
