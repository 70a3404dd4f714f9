import { type Block, parse, synchronizeBlocksWithTemplate, type Template } from '@/content';
import { blockEditorStore } from '@/document';
import {
  computeContent,
  coreStore,
  type EditOptions,
  type Edits,
  type EntityRecord,
  type RecordKey,
} from '@/entities';
import { forgetPost } from '@/platform';
import type { EditorAction, EditorContext, EditorSettings } from './editor';
import { getHost } from './host';
import { interfaceStore } from './interface';
import { getPostRawValue } from './post-fields';
import { preferencesStore } from './preferences';

type Procedure = (context: EditorContext) => void;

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

export const editPost =
  (edits: Edits, options?: EditOptions): Procedure =>
  ({ select, registry }) => {
    // This fails before a post is set up: there is no such type of record.
    const type = select.getCurrentPostType() ?? '';
    const id = select.getCurrentPostId() ?? undefined;
    registry.dispatch(coreStore).editEntityRecord('postType', type, id, edits, options);
  };

interface ResetOptions {
  readonly selection?: unknown;
  /** Whether the change is an undo step of its own; true when absent. */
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
 * Gets ready for another post in the same program. Nothing of the last one is left, neither edits
 * and their history nor blocks, a selection, an open sheet or the HTML mode.
 */
export const startEditingSession =
  (postType: string, postId: RecordKey): Procedure =>
  ({ dispatch, registry }) => {
    forgetPost();
    registry.dispatch(coreStore).startEditingSession('postType', postType, postId);
    registry.dispatch(blockEditorStore).resetBlocks([]);
    registry.dispatch(blockEditorStore).clearSelectedBlock();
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

/**
 * Tells the host, which saves the post, that there is something new. It asks for that when it
 * likes.
 */
export const autosave = (): Procedure => () => getHost().editorDidAutosave();

/**
 * Takes back the last step. The present selection is noted first, so that a redo leads back to
 * where the person is now.
 */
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
