/*
 * Builds the store "core/edit-post" from its reducer, actions and selectors, and registers it when
 * the module is loaded, so an import is enough to use it. The default preferences aren't handed to
 * the store.
 */
import { createReduxStore, register } from '@/platform';
import * as actions from './edit-post-actions';
import * as selectors from './edit-post-selectors';
import { editPostReducer } from './edit-post-state';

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

export const editPostStore = createReduxStore('core/edit-post', {
  reducer: editPostReducer,
  actions,
  selectors,
});

register(editPostStore);
