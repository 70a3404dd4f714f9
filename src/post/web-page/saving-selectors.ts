import { getDefaultBlockName, getFreeformContentHandlerName } from '@/content';
import { coreStore } from '@/entities';
import { createRegistrySelector } from '@/platform';
import type { EditorState as State } from '../editor';
import { ofPost } from '../of-post';
import { getPostRawValue } from '../post-fields';
import {
  getCurrentPost,
  getEditedPostContent,
  getEditorBlocks,
  hasChangedContent,
  isEditedPostDirty,
} from '../post-selectors';
import { preferencesStore } from '../preferences';
import type { SiteSavingState } from './editor-state';

/** The fields that an automatic save sends. */
const AUTOSAVE_PROPERTIES: readonly string[] = ['title', 'excerpt', 'content'];

export const isPostLocked = ({ postLock }: State): boolean => Boolean(postLock?.isLocked);
export const isPostLockTakeover = ({ postLock }: State): boolean => Boolean(postLock?.isTakeover);
export const getPostLockUser = ({ postLock }: State) => postLock?.user;
export const getActivePostLock = ({ postLock }: State) => postLock?.activePostLock;
export const isPostSavingLocked = (state: State): boolean =>
  Object.keys(state.postSavingLock).length > 0;

export const isPostAutosavingLocked = (state: State & Partial<SiteSavingState>): boolean =>
  Object.keys(state.postAutosavingLock ?? {}).length > 0;
export const isDeletingPost = (state: State & Partial<SiteSavingState>): boolean =>
  Boolean(state.deleting?.pending);

export const isSavingPost = ofPost<boolean>(false, (core, post) =>
  core.isSavingEntityRecord(...post),
);
export const didPostSaveRequestFail = ofPost(false, (core, post) =>
  Boolean(core.getLastEntitySaveError(...post)),
);
export const didPostSaveRequestSucceed = (state: State): boolean => !didPostSaveRequestFail(state);

/** Whether the list names a record that isn't the post. */
const hasOtherRecords = (
  list: '__experimentalGetDirtyEntityRecords' | '__experimentalGetEntitiesBeingSaved',
) =>
  createRegistrySelector((select) => (state: State): boolean => {
    const { type, id } = getCurrentPost(state);
    return select(coreStore)
      [list]()
      .some(({ kind, name, key }) => kind !== 'postType' || name !== type || key !== id);
  });

export const hasNonPostEntityChanges = hasOtherRecords('__experimentalGetDirtyEntityRecords');
export const isSavingNonPostEntityChanges = hasOtherRecords('__experimentalGetEntitiesBeingSaved');

export const getPostTypeLabel = createRegistrySelector(
  (select) =>
    ({ postType }: State): string | undefined =>
      postType ? select(coreStore).getPostType(postType)?.labels?.singular_name : undefined,
);

export const isPublishSidebarEnabled = createRegistrySelector(
  (select) => (): boolean =>
    Boolean(select(preferencesStore).get('core/edit-post', 'isPublishSidebarEnabled')),
);

export const getAutosaveAttribute = createRegistrySelector(
  (select) =>
    ({ postType, postId }: State, name: string): any => {
      const isKept = AUTOSAVE_PROPERTIES.includes(name) || name === 'preview_link';
      if (!postType || !isKept) return undefined;
      const { getAutosave, getCurrentUser } = select(coreStore);
      const autosave = getAutosave(postType, postId ?? undefined, getCurrentUser()?.id);
      return getPostRawValue(autosave?.[name]);
    },
);

export const isEditedPostNew = (state: State): boolean =>
  getCurrentPost(state).status === 'auto-draft';

export const isCleanNewPost = (state: State): boolean =>
  !isEditedPostDirty(state) && isEditedPostNew(state);

/**
 * Whether the post is empty. Only a post of one plain text block has to be written to know that.
 */
export function isEditedPostEmpty(state: State): boolean {
  const blocks = getEditorBlocks(state);
  const textBlocks = [getDefaultBlockName(), getFreeformContentHandlerName()];
  if (blocks.length > 1 || (blocks.length === 1 && !textBlocks.includes(blocks[0].name)))
    return false;
  return !getEditedPostContent(state);
}

/** Whether the post can be saved now. A phone's host takes any post, an empty one too. */
export const isEditedPostSaveable = (state: State): boolean => !isSavingPost(state);

export const isEditedPostAutosaveable = (state: State): boolean =>
  isEditedPostSaveable(state) && (hasChangedContent(state) || isEditedPostDirty(state));

/** Makes a selector for whether a save of this kind is running. */
const isSavingAs = (kind: 'isAutosave' | 'isPreview') => (state: State) =>
  isSavingPost(state) && Boolean(state.saving.options?.[kind]);

export const isAutosavingPost = isSavingAs('isAutosave');
export const isPreviewingPost = isSavingAs('isPreview');
