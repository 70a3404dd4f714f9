// Saving for an editor in a page of the site, where no host application does it.

import { coreStore, type RecordKey } from '@/entities';
import { combineReducers, createRegistrySelector } from '@/platform';
import {
  type EditorAction,
  type EditorContext,
  type EditorState,
  editorSlices,
  storeConfig,
} from '@/post/editor';
import { getPostRawValue } from '@/post/post-fields';
import { getEditedPostAttribute, hasChangedContent } from '@/post/post-selectors';
import {
  locks,
  type PostSaveOptions,
  type SiteSavingState,
  type Slices,
} from '@/post/web-page/editor-state';
import { savePost } from '@/post/web-page/saving-actions';
import { isEditedPostSaveable, isPostAutosavingLocked } from '@/post/web-page/saving-selectors';

type TextStore = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>;

/**
 * Makes a store for copies that lives as long as the program. A browser's own outlives a reload of
 * the page, too.
 */
function createTextStore(): TextStore {
  const texts = new Map<string, string>();
  return {
    getItem: (key) => texts.get(key) ?? null,
    setItem: (key, text) => void texts.set(key, text),
    removeItem: (key) => void texts.delete(key),
  };
}

let store: TextStore | undefined;

function getStore(): TextStore {
  store ??= typeof sessionStorage === 'undefined' ? createTextStore() : sessionStorage;
  return store;
}

const keyOf = (postId: RecordKey | null, isPostNew: boolean) =>
  `qz-autosave-block-editor-post-${isPostNew ? 'auto-draft' : postId}`;

/** The copy of a post that was kept on this device, as a JSON text. */
export const localAutosaveGet = (postId: RecordKey | null, isPostNew: boolean): string | null =>
  getStore().getItem(keyOf(postId, isPostNew));

export function localAutosaveSet(
  postId: RecordKey | null,
  isPostNew: boolean,
  title?: string,
  content?: string,
  excerpt?: string,
): void {
  const copy = JSON.stringify({ post_title: title, content, excerpt });
  getStore().setItem(keyOf(postId, isPostNew), copy);
}

export const localAutosaveClear = (postId: RecordKey | null, isPostNew: boolean): void =>
  getStore().removeItem(keyOf(postId, isPostNew));

interface AutosaveOptions extends PostSaveOptions {
  /** Whether only a copy is kept on this device, and nothing is sent. */
  readonly local?: boolean;
}

const autosave =
  ({ local = false, ...options }: AutosaveOptions = {}) =>
  async ({ select, dispatch }: EditorContext): Promise<void> => {
    if (!local) return dispatch(savePost({ isAutosave: true, ...options }));
    const texts = ['title', 'content', 'excerpt'].map((name) =>
      select.getEditedPostAttribute(name),
    );
    localAutosaveSet(select.getCurrentPostId(), select.isEditedPostNew(), ...texts);
  };

/** Whether the post differs from what the site already keeps of this user's work on it. */
const isEditedPostAutosaveable = createRegistrySelector(
  (select) =>
    (state: EditorState): boolean => {
      if (!isEditedPostSaveable(state) || isPostAutosavingLocked(state)) return false;
      const { postType, postId } = state;
      const { getAutosave, getCurrentUser, hasFetchedAutosaves } = select(coreStore);
      // This is asked first, because it has the autosaves fetched.
      const kept = getAutosave(postType!, postId!, getCurrentUser()?.id);
      if (!hasFetchedAutosaves(postType!, postId!)) return false;
      const isNew = (name: string) =>
        getPostRawValue(kept?.[name]) !== getEditedPostAttribute(state, name);
      return !kept || hasChangedContent(state) || isNew('title') || isNew('excerpt');
    },
);

type State = EditorState & SiteSavingState;

const slices: Slices<State> = {
  ...editorSlices,
  deleting(state = {}, { type }) {
    if (type === 'REQUEST_POST_DELETE_START') return { pending: true };
    return type === 'REQUEST_POST_DELETE_FINISH' ? { pending: false } : state;
  },
  postAutosavingLock: locks('LOCK_POST_AUTOSAVING', 'UNLOCK_POST_AUTOSAVING'),
};

/**
 * The post editor's store for an editor that saves posts itself: its autosaves go to the site, and
 * it knows of deletes and of locks on automatic saves. Register it in the place of `editorStore`.
 */
export const siteSavingStoreConfig = {
  reducer: combineReducers<State, EditorAction>(slices),
  actions: { ...storeConfig.actions, autosave },
  selectors: { ...storeConfig.selectors, isEditedPostAutosaveable },
};
