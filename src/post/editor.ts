import { type BlockEditorSettings, SETTINGS_DEFAULTS } from '@/document';
import type { EntityRecord, RecordKey } from '@/entities';
import {
  type ActionsOf,
  combineReducers,
  createReduxStore,
  type Reducer,
  register,
  type StoreContext,
} from '@/platform';
import * as formerNames from './former-names';
import * as postActions from './post-actions';
import * as postSelectors from './post-selectors';
import * as publicationSelectors from './publication-selectors';

/** Who may write to the post. */
export interface PostLock {
  readonly isLocked?: boolean;
  /** The lock was taken over from this user. */
  readonly isTakeover?: boolean;
  /** Who holds it. */
  readonly user?: EntityRecord;
  readonly activePostLock?: string;
}

/** Further members are passed on to the save. */
export interface PostSaveOptions {
  readonly isAutosave?: boolean;
  readonly isPreview?: boolean;
  readonly [extra: string]: unknown;
}

/** What the editor's screen knows of its post, its site and its host. */
export interface EditorSettings extends BlockEditorSettings {
  readonly postLock?: PostLock;
  /** The site has a later text of this post. */
  readonly autosave?: { readonly editLink: string };
  /** In seconds. */
  readonly autosaveInterval?: number;
  readonly richEditingEnabled?: boolean;
  readonly codeEditingEnabled?: boolean;
  readonly enableCustomFields?: boolean;
  readonly disablePostFormats?: boolean;
  readonly defaultTemplateTypes?: readonly EntityRecord[];
  readonly defaultTemplatePartAreas?: readonly EntityRecord[];
  /** Go before the lists without "Additional". */
  readonly __experimentalAdditionalBlockPatterns?: BlockEditorSettings['__experimentalBlockPatterns'];
  readonly __experimentalAdditionalBlockPatternCategories?: BlockEditorSettings['__experimentalBlockPatternCategories'];
}

/** Named reasons not to save. */
export type PostLocks = Readonly<Record<string, true>>;

export interface EditorState {
  /** Null before a post is set up. */
  readonly postId: RecordKey | null;
  readonly postType: string | null;
  readonly postTitle: { readonly isSelected: boolean };
  readonly saving: { readonly pending?: boolean; readonly options?: PostSaveOptions };
  readonly postLock: PostLock | undefined;
  readonly postSavingLock: PostLocks;
  readonly template: { readonly isValid: boolean };
  readonly isReady: boolean;
  readonly editorSettings: EditorSettings;
  readonly clipboard: unknown;
  readonly notices: readonly EntityRecord[];
}

/** Kept only where the editor saves posts itself; a phone's host does that. */
export interface SiteSavingSlices {
  readonly deleting?: { readonly pending?: boolean };
  readonly postAutosavingLock?: PostLocks;
}

export const EDITOR_SETTINGS_DEFAULTS: EditorSettings = {
  ...SETTINGS_DEFAULTS,
  richEditingEnabled: true,
  codeEditingEnabled: true,
  enableCustomFields: undefined,
  autosaveInterval: 1,
};

/** What each action says besides its type. */
interface Contents {
  SETUP_EDITOR_STATE: { readonly post: EntityRecord };
  TEAR_DOWN_EDITOR: object;
  TOGGLE_POST_TITLE_SELECTION: { readonly isSelected: boolean };
  UPDATE_EDITOR_SETTINGS: { readonly settings: EditorSettings };
  UPDATE_POST_LOCK: { readonly lock?: PostLock };
  LOCK_POST_SAVING: { readonly lockName: string };
  UNLOCK_POST_SAVING: { readonly lockName: string };
  LOCK_POST_AUTOSAVING: { readonly lockName: string };
  UNLOCK_POST_AUTOSAVING: { readonly lockName: string };
  REQUEST_POST_UPDATE_START: { readonly options: PostSaveOptions };
  REQUEST_POST_UPDATE_FINISH: { readonly options: PostSaveOptions };
  REQUEST_POST_DELETE_START: object;
  REQUEST_POST_DELETE_FINISH: object;
  SET_TEMPLATE_VALIDITY: { readonly isValid: boolean };
  UPDATE_CLIPBOARD: { readonly clipboard: unknown };
  CREATE_NOTICE: { readonly notice: EntityRecord };
  REMOVE_NOTICE: { readonly id: unknown };
  REMOVE_ALL_NOTICES: object;
  DO_NOTHING: object;
}

export type EditorAction = ActionsOf<Contents>;

type Slices<State> = { readonly [Slice in keyof State]: Reducer<State[Slice], EditorAction> };

const setUp =
  <Value>(read: (post: EntityRecord) => Value): Reducer<Value | null, EditorAction> =>
  (state = null, action) =>
    action.type === 'SETUP_EDITOR_STATE' ? read(action.post) : state;

/** A table of names that one type of action adds and another takes away. */
const locks =
  (
    lock: 'LOCK_POST_SAVING' | 'LOCK_POST_AUTOSAVING',
    unlock: 'UNLOCK_POST_SAVING' | 'UNLOCK_POST_AUTOSAVING',
  ): Reducer<PostLocks, EditorAction> =>
  (state = {}, action) => {
    if (action.type === lock) return { ...state, [action.lockName]: true };
    if (action.type !== unlock) return state;
    const { [action.lockName]: _, ...others } = state;
    return others;
  };

const editorSlices: Slices<EditorState> = {
  postId: setUp<RecordKey>(({ id }) => id),
  postType: setUp<string>(({ type }) => type),
  postTitle: (state = { isSelected: false }, action) =>
    action.type === 'TOGGLE_POST_TITLE_SELECTION' ? { isSelected: action.isSelected } : state,
  saving(state = {}, action) {
    if (action.type === 'REQUEST_POST_UPDATE_START')
      return { pending: true, options: action.options };
    return action.type === 'REQUEST_POST_UPDATE_FINISH'
      ? { pending: false, options: action.options }
      : state;
  },
  // Set whole, also to nothing: a phone's settings have no lock.
  postLock: (state, action) => (action.type === 'UPDATE_POST_LOCK' ? action.lock : state),
  postSavingLock: locks('LOCK_POST_SAVING', 'UNLOCK_POST_SAVING'),
  template: (state = { isValid: true }, action) =>
    action.type === 'SET_TEMPLATE_VALIDITY' ? { ...state, isValid: action.isValid } : state,
  isReady(state = false, { type }) {
    if (type === 'SETUP_EDITOR_STATE') return true;
    return type === 'TEAR_DOWN_EDITOR' ? false : state;
  },
  editorSettings: (state = EDITOR_SETTINGS_DEFAULTS, action) =>
    action.type === 'UPDATE_EDITOR_SETTINGS' ? { ...state, ...action.settings } : state,
  clipboard: (state = null, action) =>
    action.type === 'UPDATE_CLIPBOARD' ? action.clipboard : state,
  notices(state = [], action) {
    if (action.type === 'CREATE_NOTICE') return [...state, action.notice];
    if (action.type === 'REMOVE_NOTICE') return state.filter(({ id }) => id !== action.id);
    return action.type === 'REMOVE_ALL_NOTICES' ? [] : state;
  },
};

/** The slices of a store that saves posts itself. */
const siteSavingSlices: Slices<EditorState & Required<SiteSavingSlices>> = {
  ...editorSlices,
  deleting(state = {}, { type }) {
    if (type === 'REQUEST_POST_DELETE_START') return { pending: true };
    return type === 'REQUEST_POST_DELETE_FINISH' ? { pending: false } : state;
  },
  postAutosavingLock: locks('LOCK_POST_AUTOSAVING', 'UNLOCK_POST_AUTOSAVING'),
};

export const siteSavingReducer = combineReducers<
  EditorState & Required<SiteSavingSlices>,
  EditorAction
>(siteSavingSlices);

const selectors = {
  ...postSelectors,
  ...publicationSelectors,
  ...formerNames.selectors,
};

/** What the store's procedures work with. */
export type EditorContext = StoreContext<typeof selectors, EditorAction>;

/** For a store of the same name in a registry below. */
export const storeConfig = {
  reducer: combineReducers<EditorState, EditorAction>(editorSlices),
  actions: { ...postActions, ...formerNames.actions },
  selectors,
};

export const editorStore = createReduxStore('core/editor', storeConfig);

register(editorStore);
