import { type Action, combineReducers } from '@/platform';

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

/** A flag that some types of action set and others clear. */
const flag =
  (values: Readonly<Record<string, boolean>>) =>
  (state = false, { type }: Action): boolean =>
    values[type] ?? state;

/** A box that is known already keeps its place. */
function mergeBoxes(known: readonly MetaBox[] = [], given: readonly MetaBox[]) {
  const boxes = new Map(known.map((box) => [box.id, box]));
  for (const box of given) boxes.set(box.id, box);
  return [...boxes.values()];
}

const metaBoxes = combineReducers<EditPostState['metaBoxes']>({
  isSaving: flag({
    REQUEST_META_BOX_UPDATES: true,
    META_BOX_UPDATES_SUCCESS: false,
    META_BOX_UPDATES_FAILURE: false,
  }),
  locations(state = {}, action: Action) {
    if (action.type !== 'SET_META_BOXES_PER_LOCATIONS') return state;
    const given: MetaBoxesByLocation = action.metaBoxesPerLocation;
    const merged = Object.entries(given).map(([location, boxes]) => [
      location,
      mergeBoxes(state[location], boxes),
    ]);
    return { ...state, ...Object.fromEntries(merged) };
  },
  initialized: flag({ META_BOXES_INITIALIZED: true }),
});

export const editPostReducer = combineReducers<EditPostState>({
  activeModal(state = null, { type, name }: Action) {
    if (type === 'OPEN_MODAL') return name;
    return type === 'CLOSE_MODAL' ? null : state;
  },
  metaBoxes,
  publishSidebarActive(state = false, { type }: Action) {
    if (type === 'TOGGLE_PUBLISH_SIDEBAR') return !state;
    return flag({ OPEN_PUBLISH_SIDEBAR: true, CLOSE_PUBLISH_SIDEBAR: false })(state, { type });
  },
  removedPanels: (state = [], { type, panelName }: Action) =>
    type === 'REMOVE_PANEL' && !state.includes(panelName) ? [...state, panelName] : state,
  deviceType: (state = 'Desktop', { type, deviceType }: Action) =>
    type === 'SET_PREVIEW_DEVICE_TYPE' ? deviceType : state,
  // Of the two panels one is open at most.
  blockInserterPanel(state: EditPostState['blockInserterPanel'] = false, action: Action) {
    if (action.type === 'SET_IS_INSERTER_OPENED') return action.value;
    return action.type === 'SET_IS_LIST_VIEW_OPENED' && action.isOpen ? false : state;
  },
  listViewPanel(state = false, action: Action) {
    if (action.type === 'SET_IS_LIST_VIEW_OPENED') return action.isOpen;
    return action.type === 'SET_IS_INSERTER_OPENED' && action.value ? false : state;
  },
  isEditingTemplate: (state = false, { type, value }: Action) =>
    type === 'SET_IS_EDITING_TEMPLATE' ? value : state,
});
