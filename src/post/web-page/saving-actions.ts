/*
 * Saves and trashes the post, sets the locks on saving, and switches the publish sidebar. Saving
 * and trashing share one pattern: a start action, the request, a finish action, and a notice built
 * from the outcome. The finish action has to follow the start on every path, since selectors such
 * as the preview link hold back while a save is pending.
 */
import { blockEditorStore } from '@/document';
import { coreStore, recordPath, restPathOf } from '@/entities';
import { noticesStore } from '@/notices';
import { apiFetch } from '@/platform';
import type { EditorAction, EditorContext } from '../editor';
import { editPost } from '../post-actions';
import { preferencesStore } from '../preferences';
import type { PostLock, PostSaveOptions } from './editor-state';
import {
  getNotificationArgumentsForSaveFail,
  getNotificationArgumentsForSaveSuccess,
  getNotificationArgumentsForTrashFail,
  type NoticeArguments,
  TRASH_POST_NOTICE_ID,
} from './save-notices';

type Procedure = (context: EditorContext) => void;
type AsyncProcedure = (context: EditorContext) => Promise<void>;

export const updatePostLock = (lock?: PostLock): EditorAction => ({
  type: 'UPDATE_POST_LOCK',
  lock,
});

/**
 * Picks out the actions that carry a lock name, so lockAction can't be given the type of any other
 * action.
 */
type LockAction = Extract<EditorAction, { readonly lockName: string }>;
const lockAction =
  (type: LockAction['type']) =>
  (lockName: string): LockAction => ({ type, lockName });

export const lockPostSaving = lockAction('LOCK_POST_SAVING');
export const unlockPostSaving = lockAction('UNLOCK_POST_SAVING');
export const lockPostAutosaving = lockAction('LOCK_POST_AUTOSAVING');
export const unlockPostAutosaving = lockAction('UNLOCK_POST_AUTOSAVING');

function notify(
  { registry }: EditorContext,
  create: 'createErrorNotice' | 'createSuccessNotice',
  [message, options]: NoticeArguments,
): void {
  // An empty list of arguments leaves message undefined, and then no notice is made.
  if (message !== undefined) registry.dispatch(noticesStore)[create](message, options);
}

export const savePost =
  (options: PostSaveOptions = {}): AsyncProcedure =>
  async (context) => {
    const { select, dispatch, registry } = context;
    // Comes before any dispatch, so a post that can't be saved gets neither a start action nor a
    // notice.
    if (!select.isEditedPostSaveable()) return;
    const core = registry.select(coreStore);
    const content = select.getEditedPostContent();
    // A full save records the content as an edit outside the undo history. An autosave leaves the
    // edits alone and passes the content in the record only.
    if (!options.isAutosave) dispatch(editPost({ content }, { undoIgnore: true }));
    // Taken before the request, because the notice depends on the status before and after: "draft"
    // then "publish" reads as a first publication.
    const previous = select.getCurrentPost();
    const { type, id } = previous;
    const edits = core.getEntityRecordNonTransientEdits('postType', type, id);
    // Content comes last so that the freshly read text wins over an older one among the edits.
    const record = { id, ...edits, content };
    dispatch({ type: 'REQUEST_POST_UPDATE_START', options });
    try {
      await registry.dispatch(coreStore).saveEntityRecord('postType', type, record, options);
    } finally {
      // Runs even if the save rejects, as it does for throwOnError; the rejection then goes on to
      // the caller and the steps below are skipped.
      dispatch({ type: 'REQUEST_POST_UPDATE_FINISH', options });
    }
    const error = core.getLastEntitySaveError('postType', type, id);
    if (error) {
      // The record stands in for the saved post: its status, if edited, is the one that was
      // attempted.
      const failure = getNotificationArgumentsForSaveFail(previous, record, error);
      notify(context, 'createErrorNotice', failure);
      return;
    }
    const postType = await registry.resolveSelect(coreStore).getPostType(type);
    // Read again after the save, since previous still holds the old record.
    const saved = select.getCurrentPost();
    const success = getNotificationArgumentsForSaveSuccess(previous, saved, postType, options);
    notify(context, 'createSuccessNotice', success);
    if (!options.isAutosave) registry.dispatch(blockEditorStore).endStep();
  };

export const trashPost = (): AsyncProcedure => async (context) => {
  const { select, dispatch, registry } = context;
  const postType = await registry
    .resolveSelect(coreStore)
    .getPostType(select.getCurrentPostType() ?? undefined);
  // Clears the failure left by an earlier attempt, so that it doesn't linger beside this one's
  // outcome.
  registry.dispatch(noticesStore).removeNotice(TRASH_POST_NOTICE_ID);
  dispatch({ type: 'REQUEST_POST_DELETE_START' });
  try {
    // The post's address isn't known without its type's record.
    if (!postType) throw { code: 'unknown_error' };
    const path = recordPath(restPathOf(postType), select.getCurrentPostId());
    await apiFetch({ path, method: 'DELETE' });
    // Reached only if the DELETE succeeded; a rejected request goes straight to the notice.
    await dispatch(savePost());
  } catch (error) {
    // Something thrown as null or undefined becomes an empty object, so that its code and message
    // can be read.
    const failure = getNotificationArgumentsForTrashFail(error ?? {});
    notify(context, 'createErrorNotice', failure);
  }
  // The catch above rethrows nothing, so both outcomes arrive here and the deletion is marked as
  // over.
  dispatch({ type: 'REQUEST_POST_DELETE_FINISH' });
};

const showPublishSidebar =
  (isShown: boolean) =>
  (): Procedure =>
  ({ registry }) =>
    void registry
      .dispatch(preferencesStore)
      .set('core/edit-post', 'isPublishSidebarEnabled', isShown);

export const enablePublishSidebar = showPublishSidebar(true);
export const disablePublishSidebar = showPublishSidebar(false);
