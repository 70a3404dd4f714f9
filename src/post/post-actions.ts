import { type Block, parse, synchronizeBlocksWithTemplate, type Template } from '@/content';
import { blockEditorStore } from '@/document';
import {
  computeContent,
  coreStore,
  type Edits,
  type EntityRecord,
  type RecordKey,
  recordPath,
  restPathOf,
} from '@/entities';
import { noticesStore } from '@/notices';
import { apiFetch } from '@/platform';
import type {
  EditorAction,
  EditorContext,
  EditorSettings,
  PostLock,
  PostSaveOptions,
} from './editor';
import { getHost } from './host';
import { interfaceStore } from './interface';
import { getPostRawValue } from './post-fields';
import { preferencesStore } from './preferences';
import {
  getNotificationArgumentsForSaveFail,
  getNotificationArgumentsForSaveSuccess,
  getNotificationArgumentsForTrashFail,
  type NoticeArguments,
  TRASH_POST_NOTICE_ID,
} from './save-notices';

type Procedure = (context: EditorContext) => void;
type AsyncProcedure = (context: EditorContext) => Promise<void>;

export const setupEditorState = (post: EntityRecord): EditorAction => ({
  type: 'SETUP_EDITOR_STATE',
  post,
});

export const __experimentalTearDownEditor = (): EditorAction => ({ type: 'TEAR_DOWN_EDITOR' });

export const togglePostTitleSelection = (isSelected = true): EditorAction => ({
  type: 'TOGGLE_POST_TITLE_SELECTION',
  isSelected,
});

export const updateEditorSettings = (settings: EditorSettings): EditorAction => ({
  type: 'UPDATE_EDITOR_SETTINGS',
  settings,
});

export const updatePostLock = (lock?: PostLock): EditorAction => ({
  type: 'UPDATE_POST_LOCK',
  lock,
});

type LockAction = Extract<EditorAction, { readonly lockName: string }>;
const lockAction =
  (type: LockAction['type']) =>
  (lockName: string): LockAction => ({ type, lockName });

export const lockPostSaving = lockAction('LOCK_POST_SAVING');
export const unlockPostSaving = lockAction('UNLOCK_POST_SAVING');
export const lockPostAutosaving = lockAction('LOCK_POST_AUTOSAVING');
export const unlockPostAutosaving = lockAction('UNLOCK_POST_AUTOSAVING');

interface EditOptions {
  readonly undoIgnore?: boolean;
}

export const editPost =
  (edits: Edits, options?: EditOptions): Procedure =>
  ({ select, registry }) => {
    // Before a post is set up this fails: there is no such type of record.
    const type = select.getCurrentPostType() ?? '';
    const id = select.getCurrentPostId() ?? undefined;
    registry.dispatch(coreStore).editEntityRecord('postType', type, id, edits, options);
  };

interface ResetOptions {
  readonly selection?: unknown;
  /** False keeps the change from being an undo step of its own. */
  readonly __unstableShouldCreateUndoLevel?: boolean;
}

export const resetEditorBlocks =
  (blocks: readonly Block[], options: ResetOptions = {}): Procedure =>
  ({ select, dispatch, registry }) => {
    const { selection, __unstableShouldCreateUndoLevel = true } = options;
    if (!__unstableShouldCreateUndoLevel) return dispatch(editPost({ blocks, selection }));
    if (select.getEditorBlocks() === blocks)
      registry.dispatch(coreStore).__unstableCreateUndoLevel();
    else dispatch(editPost({ blocks, selection, content: computeContent }));
  };

/**
 * To be called before another post is opened in the same program: nothing of the last one is left,
 * neither edits and their history nor blocks, a selection, an open sheet or the HTML mode.
 */
export const startEditingSession =
  (postType: string, postId: RecordKey): Procedure =>
  ({ dispatch, registry }) => {
    registry.dispatch(coreStore).startEditingSession('postType', postType, postId);
    registry.dispatch(blockEditorStore).resetBlocks([]);
    dispatch(togglePostTitleSelection(false));
    registry.dispatch(interfaceStore).disableComplementaryArea('core/edit-post');
    registry.dispatch(preferencesStore).set('core/edit-post', 'editorMode', 'visual');
  };

/** Makes the post the one that is edited. */
export const setupEditor =
  (post: EntityRecord, edits?: Edits, template?: Template): Procedure =>
  ({ dispatch }) => {
    dispatch(setupEditorState(post));
    if (post.status === 'auto-draft' && template) {
      const content = edits && 'content' in edits ? edits.content : post.content?.raw;
      const blocks = synchronizeBlocksWithTemplate(parse(content ?? ''), template);
      dispatch(resetEditorBlocks(blocks, { __unstableShouldCreateUndoLevel: false }));
    }
    const isNew = ([field, value]: [string, unknown]) => value !== getPostRawValue(post[field]);
    if (edits && Object.entries(edits).some(isNew)) dispatch(editPost(edits));
  };

function notify(
  { registry }: EditorContext,
  create: 'createErrorNotice' | 'createSuccessNotice',
  [message, options]: NoticeArguments,
): void {
  if (message !== undefined) registry.dispatch(noticesStore)[create](message, options);
}

export const savePost =
  (options: PostSaveOptions = {}): AsyncProcedure =>
  async (context) => {
    const { select, dispatch, registry } = context;
    if (!select.isEditedPostSaveable()) return;
    const core = registry.select(coreStore);
    const content = select.getEditedPostContent();
    if (!options.isAutosave) dispatch(editPost({ content }, { undoIgnore: true }));
    const previous = select.getCurrentPost();
    const { type, id } = previous;
    const edits = core.getEntityRecordNonTransientEdits('postType', type, id);
    const record = { id, ...edits, content };
    dispatch({ type: 'REQUEST_POST_UPDATE_START', options });
    try {
      await registry.dispatch(coreStore).saveEntityRecord('postType', type, record, options);
    } finally {
      dispatch({ type: 'REQUEST_POST_UPDATE_FINISH', options });
    }
    const error = core.getLastEntitySaveError('postType', type, id);
    if (error) {
      const failure = getNotificationArgumentsForSaveFail(previous, record, error);
      notify(context, 'createErrorNotice', failure);
      return;
    }
    const postType = await registry.resolveSelect(coreStore).getPostType(type);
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
  registry.dispatch(noticesStore).removeNotice(TRASH_POST_NOTICE_ID);
  dispatch({ type: 'REQUEST_POST_DELETE_START' });
  try {
    // Without its type's record the post's address isn't known.
    if (!postType) throw { code: 'unknown_error' };
    const path = recordPath(restPathOf(postType), select.getCurrentPostId());
    await apiFetch({ path, method: 'DELETE' });
    await dispatch(savePost());
  } catch (error) {
    const failure = getNotificationArgumentsForTrashFail(error ?? {});
    notify(context, 'createErrorNotice', failure);
  }
  dispatch({ type: 'REQUEST_POST_DELETE_FINISH' });
};

/** The host saves: it hears that there is something new, and asks for it when it likes. */
export const autosave = (): Procedure => () => getHost().editorDidAutosave();

/** A redo takes the person back to where they are now: the post knows of the caret before a letter. */
export const undo =
  (): Procedure =>
  ({ select, dispatch, registry }) => {
    if (!select.hasEditorUndo()) return;
    const { getSelectionStart, getSelectionEnd } = registry.select(blockEditorStore);
    const selection = { selectionStart: getSelectionStart(), selectionEnd: getSelectionEnd() };
    registry.batch(() => {
      dispatch(editPost({ selection }));
      registry.dispatch(coreStore).undo();
    });
  };
export const redo =
  (): Procedure =>
  ({ registry }) =>
    registry.dispatch(coreStore).redo();

const showPublishSidebar =
  (isShown: boolean) =>
  (): Procedure =>
  ({ registry }) =>
    void registry
      .dispatch(preferencesStore)
      .set('core/edit-post', 'isPublishSidebarEnabled', isShown);

export const enablePublishSidebar = showPublishSidebar(true);
export const disablePublishSidebar = showPublishSidebar(false);
