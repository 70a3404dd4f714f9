import { createReduxStore, type Reducer, register } from '@/platform';
import * as privateActions from './actions/private';
import { unlock } from './lock';
import { reducer } from './reducer/reducer';
import * as privateSelectors from './selectors/private';
import type { State } from './state';
import * as actions from './store-actions';
import * as selectors from './store-selectors';

export const STORE_NAME = 'core/block-editor';

/** Registered again for an editor inside the editor, which keeps nothing across runs. */
export const storeConfig = { reducer: reducer as Reducer<State>, selectors, actions };

/** The document that is being edited, and the user's work on it. */
export const store = createReduxStore(STORE_NAME, { ...storeConfig, persist: ['preferences'] });
register(store);

const { registerPrivateActions, registerPrivateSelectors } = unlock(store);
registerPrivateActions(privateActions);
registerPrivateSelectors(privateSelectors);
