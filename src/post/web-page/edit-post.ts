// What "core/edit-post" offers beyond a phone's needs.
import {
  initializeMetaBoxes,
  metaBoxUpdatesFailure,
  metaBoxUpdatesSuccess,
  requestMetaBoxUpdates,
  setAvailableMetaBoxesPerLocation,
} from './meta-box-requests';
import * as metaBoxSelectors from './meta-box-selectors';
import * as screenActions from './screen-actions';
import * as screenSelectors from './screen-selectors';

/**
 * Spreading the module makes each of its exports an action, so a helper exported there would
 * become one too. The requests for meta boxes are named one by one.
 */
export const pageActions = {
  ...screenActions,
  setAvailableMetaBoxesPerLocation,
  initializeMetaBoxes,
  requestMetaBoxUpdates,
  metaBoxUpdatesSuccess,
  metaBoxUpdatesFailure,
};

/**
 * On equal names the meta box selector wins, being spread last.
 */
export const pageSelectors = { ...screenSelectors, ...metaBoxSelectors };
