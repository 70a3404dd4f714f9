import type { Reducer } from '@/platform';
import type { EditPostAction } from '../edit-post';

/** The place where the inserter opens; true for the default one. */
export interface InserterPlace {
  readonly rootClientId?: string;
  readonly insertionIndex?: number;
  readonly filterValue?: string;
}

/** What of a page around the editor is open, and how the post is shown there. */
export interface ScreenState {
  readonly activeModal: string | null;
  readonly publishSidebarActive: boolean;
  readonly removedPanels: readonly string[];
  readonly deviceType: string;
  readonly blockInserterPanel: boolean | InserterPlace;
  readonly listViewPanel: boolean;
  readonly isEditingTemplate: boolean;
}

/** What each action says besides its type. */
export interface ScreenContents {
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
}

export const screenSlices: {
  readonly [Slice in keyof ScreenState]: Reducer<ScreenState[Slice], EditPostAction>;
} = {
  activeModal(state = null, action) {
    if (action.type === 'OPEN_MODAL') return action.name;
    return action.type === 'CLOSE_MODAL' ? null : state;
  },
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
  // At most one of the two panels is open.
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
};
