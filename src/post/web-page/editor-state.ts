import type { EntityRecord } from '@/entities';
import type { Reducer } from '@/platform';
import type { EditorAction } from '../editor';

/** Who may write to the post. */
export interface PostLock {
  readonly isLocked?: boolean;
  /** Whether the lock was taken over from `user`. */
  readonly isTakeover?: boolean;
  /** The person who holds the lock. */
  readonly user?: EntityRecord;
  readonly activePostLock?: string;
}

/** How a post is saved. Further members are passed on to the request. */
export interface PostSaveOptions {
  readonly isAutosave?: boolean;
  readonly isPreview?: boolean;
  readonly [extra: string]: unknown;
}

/** Reasons not to save, by name. */
export type PostLocks = Readonly<Record<string, true>>;

/** What the post editor's store keeps for a page around the editor. */
export interface PageState {
  readonly saving: { readonly pending?: boolean; readonly options?: PostSaveOptions };
  readonly postLock: PostLock | undefined;
  readonly postSavingLock: PostLocks;
  readonly template: { readonly isValid: boolean };
  readonly clipboard: unknown;
  readonly notices: readonly EntityRecord[];
}

/** What an editor that saves posts itself keeps besides; a phone's host does that otherwise. */
export interface SiteSavingState {
  readonly deleting: { readonly pending?: boolean };
  readonly postAutosavingLock: PostLocks;
}

/** What each action says besides its type. */
export interface PageContents {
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

export type Slices<State> = {
  readonly [Slice in keyof State]: Reducer<State[Slice], EditorAction>;
};

/**
 * Makes the reducer for a table of names that one type of action adds to and another takes from.
 */
export const locks =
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

export const pageSlices: Slices<PageState> = {
  saving(state = {}, action) {
    if (action.type === 'REQUEST_POST_UPDATE_START')
      return { pending: true, options: action.options };
    return action.type === 'REQUEST_POST_UPDATE_FINISH'
      ? { pending: false, options: action.options }
      : state;
  },
  // The lock is replaced whole, also by nothing: a phone's settings have none.
  postLock: (state, action) => (action.type === 'UPDATE_POST_LOCK' ? action.lock : state),
  postSavingLock: locks('LOCK_POST_SAVING', 'UNLOCK_POST_SAVING'),
  template: (state = { isValid: true }, action) =>
    action.type === 'SET_TEMPLATE_VALIDITY' ? { ...state, isValid: action.isValid } : state,
  clipboard: (state = null, action) =>
    action.type === 'UPDATE_CLIPBOARD' ? action.clipboard : state,
  notices(state = [], action) {
    if (action.type === 'CREATE_NOTICE') return [...state, action.notice];
    if (action.type === 'REMOVE_NOTICE') return state.filter(({ id }) => id !== action.id);
    return action.type === 'REMOVE_ALL_NOTICES' ? [] : state;
  },
};
