import { store as coreStore } from '@/entities';
import {
  type Action,
  combineReducers,
  createRegistrySelector,
  type ProcedureContext,
} from '@/platform';
import { storeConfig } from './editor';
import type { PostSaveOptions } from './editor-state';
import { type EditorState, editorSlices, locks, type SiteSavingSlices } from './editor-state';
import { localAutosaveSet } from './local-autosave';
import { getPostRawValue } from './post-fields';
import * as posts from './post-selectors';

interface AutosaveOptions extends PostSaveOptions {
  /** Keeps a copy on this device and sends nothing. */
  readonly local?: boolean;
}

const autosave =
  ({ local = false, ...options }: AutosaveOptions = {}) =>
  async ({ select, dispatch }: ProcedureContext): Promise<void> => {
    if (!local) return dispatch.savePost({ isAutosave: true, ...options });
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
  reducer: combineReducers<EditorState & Required<SiteSavingSlices>>({
    ...editorSlices,
    deleting(state = {}, { type }: Action) {
      if (type === 'REQUEST_POST_DELETE_START') return { pending: true };
      return type === 'REQUEST_POST_DELETE_FINISH' ? { pending: false } : state;
    },
    postAutosavingLock: locks('LOCK_POST_AUTOSAVING', 'UNLOCK_POST_AUTOSAVING'),
  }),
  actions: { ...storeConfig.actions, autosave },
  selectors: { ...storeConfig.selectors, isEditedPostAutosaveable },
};
