export { combineReducers } from './combine-reducers';
export { dispatch, register, resolveSelect, select, subscribe, use } from './default-registry';
export {
  type Action,
  type ActionsOf,
  type BoundActions,
  type BoundSelectors,
  createReduxStore,
  type ProcedureContext,
  type Reducer,
  type Resolver,
  type SelectorsOf,
  type StoreConfig,
  type StoreContext,
  type StoreDescriptor,
} from './descriptor';
export { type KeyValueStorage, type PersistenceOptions, plugins } from './persistence';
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
export { createRegistry, getDefaultRegistry, type Registry, type RegistryPlugin } from './registry';
export type { MapSelect } from './selection';
export { createRegistrySelector, createSelector } from './selectors';
