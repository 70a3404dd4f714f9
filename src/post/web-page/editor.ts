// What "core/editor" offers beyond a phone's needs.
import * as formerNames from './former-names';
import * as publicationSelectors from './publication-selectors';
import * as savingActions from './saving-actions';
import * as savingSelectors from './saving-selectors';
import * as templateSelectors from './template-selectors';

/**
 * In both objects a later spread wins on a shared name, so a former name would replace a current
 * action or selector.
 */
export const pageActions = { ...savingActions, ...formerNames.actions };

export const pageSelectors = {
  ...savingSelectors,
  ...publicationSelectors,
  ...templateSelectors,
  ...formerNames.selectors,
};
