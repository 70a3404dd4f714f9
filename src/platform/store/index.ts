export {
  type ActionsOf,
  type BoundActions,
  type BoundSelectors,
  combineReducers,
  createReduxStore,
  type PrivateParts,
  type ProcedureContext,
  type Reducer,
  type Resolver,
  type SelectorsOf,
  type StoreConfig,
  type StoreContext,
  type StoreDescriptor,
} from './descriptor';
export { type KeyValueStorage, type PersistenceOptions, plugins } from './persistence';
export type { MapSelect } from './react';
export {
  RegistryConsumer,
  RegistryProvider,
  useDispatch,
  useRegistry,
  useSelect,
  withDispatch,
  withRegistry,
  withSelect,
} from './react';
export {
  createRegistry,
  dispatch,
  getDefaultRegistry,
  type Registry,
  type RegistryPlugin,
  register,
  resolveSelect,
  select,
  subscribe,
  use,
} from './registry';
export { createRegistrySelector, createSelector } from './selectors';
