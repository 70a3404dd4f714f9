import { type BlockEditorSettings, SETTINGS_DEFAULTS } from '@/document';
import type { EntityRecord, RecordKey } from '@/entities';
import { type Action, combineReducers, type Reducer } from '@/platform';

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

const setUp =
  <Value>(read: (post: EntityRecord) => Value): Reducer<Value | null> =>
  (state = null, action) =>
    action.type === 'SETUP_EDITOR_STATE' ? read(action.post) : state;

/** A table of names that one type of action adds and another takes away. */
export const locks =
  (lock: string, unlock: string): Reducer<PostLocks> =>
  (state = {}, { type, lockName }) => {
    if (type === lock) return { ...state, [lockName]: true };
    if (type !== unlock) return state;
    const { [lockName]: _, ...others } = state;
    return others;
  };

export const editorSlices: { readonly [Slice in keyof EditorState]: Reducer<EditorState[Slice]> } =
  {
    postId: setUp<RecordKey>(({ id }) => id),
    postType: setUp<string>(({ type }) => type),
    postTitle: (state = { isSelected: false }, { type, isSelected }: Action) =>
      type === 'TOGGLE_POST_TITLE_SELECTION' ? { isSelected } : state,
    saving(state = {}, { type, options = {} }: Action) {
      if (type === 'REQUEST_POST_UPDATE_START') return { pending: true, options };
      return type === 'REQUEST_POST_UPDATE_FINISH' ? { pending: false, options } : state;
    },
    // Set whole, also to nothing: a phone's settings have no lock.
    postLock: (state, { type, lock }: Action) => (type === 'UPDATE_POST_LOCK' ? lock : state),
    postSavingLock: locks('LOCK_POST_SAVING', 'UNLOCK_POST_SAVING'),
    template: (state = { isValid: true }, { type, isValid }: Action) =>
      type === 'SET_TEMPLATE_VALIDITY' ? { ...state, isValid } : state,
    isReady(state = false, { type }: Action) {
      if (type === 'SETUP_EDITOR_STATE') return true;
      return type === 'TEAR_DOWN_EDITOR' ? false : state;
    },
    editorSettings: (state = EDITOR_SETTINGS_DEFAULTS, { type, settings }: Action) =>
      type === 'UPDATE_EDITOR_SETTINGS' ? { ...state, ...settings } : state,
    clipboard: (state = null, { type, clipboard }: Action) =>
      type === 'UPDATE_CLIPBOARD' ? clipboard : state,
    notices(state = [], { type, notice, id }: Action) {
      if (type === 'CREATE_NOTICE') return [...state, notice];
      if (type === 'REMOVE_NOTICE') return state.filter((other) => other.id !== id);
      return type === 'REMOVE_ALL_NOTICES' ? [] : state;
    },
  };

export const editorReducer = combineReducers(editorSlices);
