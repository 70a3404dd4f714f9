import { type BlockEditorSettings, SETTINGS_DEFAULTS } from '@/document';
import type { EntityRecord, RecordKey } from '@/entities';
import {
  type ActionsOf,
  combineReducers,
  createReduxStore,
  type Reducer,
  register,
  type StoreContext,
} from '@/platform';
import * as postActions from './post-actions';
import * as postSelectors from './post-selectors';
import { pageActions, pageSelectors } from './web-page/editor';
import {
  type PageContents,
  type PageState,
  type PostLock,
  pageSlices,
  type Slices,
} from './web-page/editor-state';

/** What the editor's screen knows of its post, its site and its host. */
export interface EditorSettings extends BlockEditorSettings {
  readonly postLock?: PostLock;
  /** Given when the site has a later text of this post. */
  readonly autosave?: { readonly editLink: string };
  /** Seconds between two automatic saves. */
  readonly autosaveInterval?: number;
  readonly richEditingEnabled?: boolean;
  readonly disablePostFormats?: boolean;
  readonly defaultTemplateTypes?: readonly EntityRecord[];
  readonly defaultTemplatePartAreas?: readonly EntityRecord[];
  /**
   * Patterns that go before those of `__experimentalBlockPatterns`; the next field does so for
   * their categories.
   */
  readonly __experimentalAdditionalBlockPatterns?: BlockEditorSettings['__experimentalBlockPatterns'];
  readonly __experimentalAdditionalBlockPatternCategories?: BlockEditorSettings['__experimentalBlockPatternCategories'];

  // For plug-ins alone.
  readonly codeEditingEnabled?: boolean;
  readonly enableCustomFields?: boolean;
}

export interface EditorState extends PageState {
  /** The post that is edited; null before one is set up. */
  readonly postId: RecordKey | null;
  readonly postType: string | null;
  readonly postTitle: { readonly isSelected: boolean };
  readonly isReady: boolean;
  readonly editorSettings: EditorSettings;
}

export const EDITOR_SETTINGS_DEFAULTS: EditorSettings = {
  ...SETTINGS_DEFAULTS,
  richEditingEnabled: true,
  codeEditingEnabled: true,
  enableCustomFields: undefined,
  autosaveInterval: 1,
};

/** What each action says besides its type. */
interface Contents extends PageContents {
  SETUP_EDITOR_STATE: { readonly post: EntityRecord };
  TEAR_DOWN_EDITOR: object;
  TOGGLE_POST_TITLE_SELECTION: { readonly isSelected: boolean };
  UPDATE_EDITOR_SETTINGS: { readonly settings: EditorSettings };
}

export type EditorAction = ActionsOf<Contents>;

const setUp =
  <Value>(read: (post: EntityRecord) => Value): Reducer<Value | null, EditorAction> =>
  (state = null, action) =>
    action.type === 'SETUP_EDITOR_STATE' ? read(action.post) : state;

export const editorSlices: Slices<EditorState> = {
  postId: setUp<RecordKey>(({ id }) => id),
  postType: setUp<string>(({ type }) => type),
  postTitle: (state = { isSelected: false }, action) =>
    action.type === 'TOGGLE_POST_TITLE_SELECTION' ? { isSelected: action.isSelected } : state,
  isReady(state = false, { type }) {
    if (type === 'SETUP_EDITOR_STATE') return true;
    return type === 'TEAR_DOWN_EDITOR' ? false : state;
  },
  editorSettings: (state = EDITOR_SETTINGS_DEFAULTS, action) =>
    action.type === 'UPDATE_EDITOR_SETTINGS' ? { ...state, ...action.settings } : state,
  ...pageSlices,
};

const selectors = { ...postSelectors, ...pageSelectors };

/** What the store's procedures work with. */
export type EditorContext = StoreContext<typeof selectors, EditorAction>;

/** The store's contents, for a store of the same name in a registry below. */
export const storeConfig = {
  reducer: combineReducers<EditorState, EditorAction>(editorSlices),
  actions: { ...postActions, ...pageActions },
  selectors,
};

export const editorStore = createReduxStore('core/editor', storeConfig);

register(editorStore);
