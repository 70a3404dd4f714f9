/*
 * Reads the post that the editor's state names, out of the entity store. Two layers meet here, the
 * saved record and the edits laid over it: an attribute is looked up in the edits first and falls
 * back to the record. Blocks, selection and content come from the edited side.
 */
import type { Block } from '@/content';
import type { BlockSelection } from '@/document';
import { coreStore, type EntityRecord, type RecordKey, readContent } from '@/entities';
import { createRegistrySelector } from '@/platform';
import type { EditorSettings, EditorState } from './editor';
import { ofPost } from './of-post';
import { EDIT_MERGE_PROPERTIES, getPostRawValue } from './post-fields';

type State = EditorState;

/** One empty record for all, so that a view sees no change where there is still nothing. */
const nothing: EntityRecord = {};
const noBlocks: readonly Block[] = [];

export const __unstableIsEditorReady = (state: State): boolean => state.isReady;
export const getCurrentPostId = (state: State): RecordKey | null => state.postId;
export const getCurrentPostType = (state: State): string | null => state.postType;
export const getEditorSettings = (state: State): EditorSettings => state.editorSettings;
export const isPostTitleSelected = (state: State): boolean => state.postTitle.isSelected;

export const getCurrentPost = ofPost(
  nothing,
  (core, post) => core.getRawEntityRecord(...post) ?? nothing,
);
export const getPostEdits = ofPost(
  nothing,
  (core, post) => core.getEntityRecordEdits(...post) ?? nothing,
);
export const isEditedPostDirty = ofPost<boolean>(false, (core, post) =>
  core.hasEditsForEntityRecord(...post),
);
export const hasEditorUndo = createRegistrySelector(
  (select) => (_state: State) => select(coreStore).hasUndo(),
);
export const hasEditorRedo = createRegistrySelector(
  (select) => (_state: State) => select(coreStore).hasRedo(),
);

export const getEditedPostContent = ofPost(
  '',
  (core, post): string => readContent(core.getEditedEntityRecord(...post)) || '',
);

/**
 * Type and id come from the editor's own state, so they are there even while the record is still
 * missing. The test for an own member keeps a name such as "toString" from finding what objects
 * inherit. A title of { raw: 'T' } gives 'T'.
 */
export function getCurrentPostAttribute(state: State, name: string): any {
  if (name === 'type') return state.postType;
  if (name === 'id') return state.postId;
  const post = getCurrentPost(state);
  return Object.hasOwn(post, name) ? getPostRawValue(post[name]) : undefined;
}

/**
 * An edit wins by being there, even if its value is empty or undefined. With a saved meta of { a:
 * 1, b: 2 } and an edit of { b: 3 } the result is { a: 1, b: 3 }, a new object at each call, so
 * don't compare it by identity.
 */
export function getEditedPostAttribute(state: State, name: string): any {
  if (name === 'content') return getEditedPostContent(state);
  const edits = getPostEdits(state);
  if (!Object.hasOwn(edits, name)) return getCurrentPostAttribute(state, name);
  return EDIT_MERGE_PROPERTIES.has(name)
    ? { ...getCurrentPostAttribute(state, name), ...edits[name] }
    : edits[name];
}

export const getEditorBlocks = (state: State): readonly Block[] =>
  getEditedPostAttribute(state, 'blocks') ?? noBlocks;

export const getEditorSelection = (state: State): BlockSelection | undefined =>
  getEditedPostAttribute(state, 'selection');

/**
 * Asks whether an edit of the content exists, not whether it differs from the saved text.
 */
export const hasChangedContent = (state: State): boolean => 'content' in getPostEdits(state);

export const canUserUseUnfilteredHTML = (state: State): boolean =>
  'qz:action-unfiltered-html' in (getCurrentPost(state)._links ?? nothing);
