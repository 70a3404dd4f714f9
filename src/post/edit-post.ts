import { createReduxStore, register } from '@/platform';
import * as actions from './edit-post-actions';
import * as selectors from './edit-post-selectors';
import { editPostReducer } from './edit-post-state';
import { initializeMetaBoxes, requestMetaBoxUpdates } from './meta-box-requests';

/** What the editor screen sets as defaults of the scope "core/edit-post". */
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
} as const;

/** Where a page around the editor shows its links to the post and to its preview. */
export const VIEW_AS_LINK_SELECTOR = '#qz-admin-bar-view a';
export const VIEW_AS_PREVIEW_LINK_SELECTOR = '#qz-admin-bar-preview a';

export const editPostStore = createReduxStore('core/edit-post', {
  reducer: editPostReducer,
  actions: { ...actions, requestMetaBoxUpdates, initializeMetaBoxes },
  selectors,
});

register(editPostStore);
