import {
  type ActionsOf,
  combineReducers,
  createReduxStore,
  type Reducer,
  register,
  type StoreContext,
} from '@/platform';
import * as actions from './edit-post-actions';
import * as selectors from './edit-post-selectors';
import { initializeMetaBoxes, requestMetaBoxUpdates } from './meta-box-requests';

export interface MetaBox {
  readonly id: string;
  readonly [extra: string]: unknown;
}

type MetaBoxesByLocation = Readonly<Record<string, readonly MetaBox[]>>;

/** Where the inserter opens; true for the default place. */
export interface InserterPlace {
  readonly rootClientId?: string;
  readonly insertionIndex?: number;
  readonly filterValue?: string;
}

export interface EditPostState {
  readonly activeModal: string | null;
  readonly metaBoxes: {
    readonly isSaving: boolean;
    readonly locations: MetaBoxesByLocation;
    readonly initialized: boolean;
  };
  readonly publishSidebarActive: boolean;
  readonly removedPanels: readonly string[];
  readonly deviceType: string;
  readonly blockInserterPanel: boolean | InserterPlace;
  readonly listViewPanel: boolean;
  readonly isEditingTemplate: boolean;
}

/** What the person has chosen for the editor screen, kept in the scope "core/edit-post". */
export interface EditPostPreferences {
  readonly editorMode: 'visual' | 'text';
  readonly hiddenBlockTypes: readonly string[];
  readonly inactivePanels: readonly string[];
  readonly openPanels: readonly string[];
  /** By block type name. */
  readonly preferredStyleVariations: Readonly<Record<string, string>>;
}

/** What the editor screen sets as defaults of that scope. */
export const editPostPreferences = {
  editorMode: 'visual',
  fixedToolbar: false,
  fullscreenMode: true,
  hiddenBlockTypes: [],
  inactivePanels: [],
  isPublishSidebarEnabled: true,
  openPanels: ['post-status'],
  preferredStyleVariations: {},
  welcomeGuide: true,
} as const satisfies EditPostPreferences & Readonly<Record<string, unknown>>;

/** Where a page around the editor shows its links to the post and to its preview. */
export const VIEW_AS_LINK_SELECTOR = '#qz-admin-bar-view a';
export const VIEW_AS_PREVIEW_LINK_SELECTOR = '#qz-admin-bar-preview a';

/** What each action says besides its type. */
interface Contents {
  OPEN_MODAL: { readonly name: string };
  CLOSE_MODAL: object;
  OPEN_PUBLISH_SIDEBAR: object;
  CLOSE_PUBLISH_SIDEBAR: object;
  TOGGLE_PUBLISH_SIDEBAR: object;
  REMOVE_PANEL: { readonly panelName: string };
  SET_PREVIEW_DEVICE_TYPE: { readonly deviceType: string };
  SET_IS_INSERTER_OPENED: { readonly value: boolean | InserterPlace };
  SET_IS_LIST_VIEW_OPENED: { readonly isOpen: boolean };
  SET_IS_EDITING_TEMPLATE: { readonly value: boolean };
  SET_META_BOXES_PER_LOCATIONS: { readonly metaBoxesPerLocation: MetaBoxesByLocation };
  META_BOXES_INITIALIZED: object;
  REQUEST_META_BOX_UPDATES: object;
  META_BOX_UPDATES_SUCCESS: object;
  META_BOX_UPDATES_FAILURE: object;
}

export type EditPostAction = ActionsOf<Contents>;
/** What the store's procedures work with. */
export type EditPostContext = StoreContext<typeof selectors, EditPostAction>;

/** A flag that some types of action set and others clear. */
const flag =
  (
    values: Partial<Readonly<Record<EditPostAction['type'], boolean>>>,
  ): Reducer<boolean, EditPostAction> =>
  (state = false, { type }) =>
    values[type] ?? state;

/** A box that is known already keeps its place. */
function mergeBoxes(known: readonly MetaBox[] = [], given: readonly MetaBox[]) {
  const boxes = new Map(known.map((box) => [box.id, box]));
  for (const box of given) boxes.set(box.id, box);
  return [...boxes.values()];
}

const metaBoxes = combineReducers<EditPostState['metaBoxes'], EditPostAction>({
  isSaving: flag({
    REQUEST_META_BOX_UPDATES: true,
    META_BOX_UPDATES_SUCCESS: false,
    META_BOX_UPDATES_FAILURE: false,
  }),
  locations(state = {}, action) {
    if (action.type !== 'SET_META_BOXES_PER_LOCATIONS') return state;
    const merged = Object.entries(action.metaBoxesPerLocation).map(([location, boxes]) => [
      location,
      mergeBoxes(state[location], boxes),
    ]);
    return { ...state, ...Object.fromEntries(merged) };
  },
  initialized: flag({ META_BOXES_INITIALIZED: true }),
});

const reducer = combineReducers<EditPostState, EditPostAction>({
  activeModal(state = null, action) {
    if (action.type === 'OPEN_MODAL') return action.name;
    return action.type === 'CLOSE_MODAL' ? null : state;
  },
  metaBoxes,
  publishSidebarActive(state = false, { type }) {
    if (type === 'TOGGLE_PUBLISH_SIDEBAR') return !state;
    if (type === 'OPEN_PUBLISH_SIDEBAR') return true;
    return type === 'CLOSE_PUBLISH_SIDEBAR' ? false : state;
  },
  removedPanels: (state = [], action) =>
    action.type === 'REMOVE_PANEL' && !state.includes(action.panelName)
      ? [...state, action.panelName]
      : state,
  deviceType: (state = 'Desktop', action) =>
    action.type === 'SET_PREVIEW_DEVICE_TYPE' ? action.deviceType : state,
  // Of the two panels one is open at most.
  blockInserterPanel(state = false, action) {
    if (action.type === 'SET_IS_INSERTER_OPENED') return action.value;
    return action.type === 'SET_IS_LIST_VIEW_OPENED' && action.isOpen ? false : state;
  },
  listViewPanel(state = false, action) {
    if (action.type === 'SET_IS_LIST_VIEW_OPENED') return action.isOpen;
    return action.type === 'SET_IS_INSERTER_OPENED' && action.value ? false : state;
  },
  isEditingTemplate: (state = false, action) =>
    action.type === 'SET_IS_EDITING_TEMPLATE' ? action.value : state,
});

export const editPostStore = createReduxStore('core/edit-post', {
  reducer,
  actions: { ...actions, requestMetaBoxUpdates, initializeMetaBoxes },
  selectors,
});

register(editPostStore);
