import { coreStore, type RecordKey } from '@/entities';
import { createRegistrySelector } from '@/platform';
import {
  type EditorContext,
  type EditorState,
  type PostSaveOptions,
  siteSavingReducer,
  storeConfig,
} from './editor';
import { savePost } from './post-actions';
import { getPostRawValue } from './post-fields';
import * as posts from './post-selectors';

type TextStore = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>;

/** Lives as long as the program; a browser's own store outlives a reload of the page, too. */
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
  /** Keeps a copy on this device and sends nothing. */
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
      if (!posts.isEditedPostSaveable(state) || posts.isPostAutosavingLocked(state)) return false;
      const { postType, postId } = state;
      const { getAutosave, getCurrentUser, hasFetchedAutosaves } = select(coreStore);
      // Asked first: that is what has the autosaves fetched.
      const kept = getAutosave(postType!, postId!, getCurrentUser()?.id);
      if (!hasFetchedAutosaves(postType!, postId!)) return false;
      const isNew = (name: string) =>
        getPostRawValue(kept?.[name]) !== posts.getEditedPostAttribute(state, name);
      return !kept || posts.hasChangedContent(state) || isNew('title') || isNew('excerpt');
    },
);

/**
 * The post editor's store where no host saves the post: its autosaves go to the site, and it knows
 * of deletes and of locks on automatic saves. Register it in the place of `editorStore`.
 */
export const siteSavingStoreConfig = {
  reducer: siteSavingReducer,
  actions: { ...storeConfig.actions, autosave },
  selectors: { ...storeConfig.selectors, isEditedPostAutosaveable },
};
