import {
  type ActionsOf,
  combineReducers,
  createReduxStore,
  register,
  type StoreContext,
} from '@/platform';
import * as actions from './edit-post-actions';
import * as ownSelectors from './edit-post-selectors';
import { pageActions, pageSelectors } from './web-page/edit-post';
import { type MetaBoxContents, type MetaBoxesState, metaBoxes } from './web-page/meta-boxes';
import { type ScreenContents, type ScreenState, screenSlices } from './web-page/screen-state';

/**
 * The store's state. It is all for a page around the editor: a phone's screen is in the
 * preferences.
 */
export interface EditPostState extends ScreenState {
  readonly metaBoxes: MetaBoxesState;
}

export type EditPostAction = ActionsOf<ScreenContents & MetaBoxContents>;

const selectors = { ...ownSelectors, ...pageSelectors };

/** What the store's procedures work with. */
export type EditPostContext = StoreContext<typeof selectors, EditPostAction>;

export const editPostStore = createReduxStore('core/edit-post', {
  reducer: combineReducers<EditPostState, EditPostAction>({ ...screenSlices, metaBoxes }),
  actions: { ...actions, ...pageActions },
  selectors,
});

register(editPostStore);
