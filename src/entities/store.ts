/*
 * Assembles the core store from its reducer, actions, selectors and resolvers, and registers it
 * when the module is loaded. A loop over the root entities adds shorthand methods that fix kind
 * and name and pass the rest on to the generic record functions. The private selectors are
 * attached before the registration and stay out of the public `Selectors` type.
 */
import {
  __dangerousOptInToUnstableAPIsOnlyForCoreModules,
  createReduxStore,
  type PrivateParts,
  type Resolver,
  register,
} from '@/platform';
import { type Context, type EntityAction, isInvalidated, STORE_NAME } from './action';
import * as editActions from './edit-actions';
import {
  getMethodName,
  type RootEntityName,
  type RootEntityPlural,
  rootEntitiesConfig,
} from './entity-config';
import { lockActions } from './locks';
import type { Query } from './queried-data';
import * as receiveActions from './receive-actions';
import type { EntityRecord, RecordKey } from './record';
import * as recordResolvers from './record-resolvers';
import * as recordSelectors from './record-selectors';
import * as saveActions from './save-actions';
import * as siteResolvers from './site-resolvers';
import * as siteSelectors from './site-selectors';
import { reducer, type State } from './state';
import { getRedoChanges, getUndoChanges } from './undo-history';

/**
 * Leaves `__unstableBase` out of the types below; the loop makes no such exception.
 */
type Named = Exclude<RootEntityName, '__unstableBase'>;

/** The selectors that every root entity has for itself: `getMedia`, `getMediaItems` … */
type EntitySelectors = {
  /**
   * These types build the names by template, the loop by `getMethodName`. Both have to agree, as
   * the casts further down would hide a difference.
   */
  readonly [Name in Named as `get${Capitalize<Name>}`]: (
    state: State,
    key?: RecordKey,
    query?: Query,
  ) => EntityRecord | undefined;
} & {
  readonly [Plural in RootEntityPlural as `get${Plural}`]: (
    state: State,
    query?: Query,
  ) => readonly EntityRecord[] | null;
};

type EntityActions = {
  readonly [Name in Named as `save${Capitalize<Name>}`]: (
    record: EntityRecord,
  ) => ReturnType<typeof saveActions.saveEntityRecord>;
} & {
  readonly [Name in Named as `delete${Capitalize<Name>}`]: (
    key: RecordKey,
    query?: Query,
  ) => ReturnType<typeof saveActions.deleteEntityRecord>;
};

/**
 * Loosely typed, because the loop computes the keys; two of the three get their exact types by a
 * cast when they are spread.
 */
const entitySelectors: Record<string, unknown> = {};
const entityActions: Record<string, unknown> = {};
const entityResolvers: Record<string, Resolver> = {};

for (const { kind, name } of rootEntitiesConfig) {
  const one = getMethodName(kind, name);
  const all = getMethodName(kind, name, 'get', true);
  entitySelectors[one] = (state: State, key: RecordKey, query?: Query) =>
    recordSelectors.getEntityRecord(state, kind, name, key, query);
  entitySelectors[all] = (state: State, query?: Query) =>
    recordSelectors.getEntityRecords(state, kind, name, query);
  // A record that came with a list isn't fetched again.
  entityResolvers[one] =
    (key: RecordKey, query?: Query) =>
    ({ resolveSelect }: Context) =>
      resolveSelect.getEntityRecord(kind, name, key, query);
  // The list calls the generic resolver directly instead of going through `resolveSelect`, so it
  // needs a `shouldInvalidate` of its own to go stale after an action that concerns this kind and
  // name.
  entityResolvers[all] = Object.assign(
    (query?: Query) => recordResolvers.getEntityRecords(kind, name, query),
    { shouldInvalidate: (action: EntityAction) => isInvalidated(action, kind, name) },
  );
  // Both shorthands only build the generic action, so dispatching them takes the same path as a
  // direct call.
  entityActions[getMethodName(kind, name, 'save')] = (record: EntityRecord) =>
    saveActions.saveEntityRecord(kind, name, record);
  entityActions[getMethodName(kind, name, 'delete')] = (key: RecordKey, query?: Query) =>
    saveActions.deleteEntityRecord(kind, name, key, query);
}

/**
 * On equal names the later spread wins, so a shorthand would replace a generic selector.
 */
const selectors = {
  ...recordSelectors,
  ...siteSelectors,
  ...(entitySelectors as EntitySelectors),
};
export type Selectors = typeof selectors;

/** For the store's own actions: reading by these never starts a fetch. */
const privateSelectors = {
  peekRecord: recordSelectors.getRawEntityRecord,
  peekEditedRecord: recordSelectors.getEditedEntityRecord,
  // The functions of the history take the `undo` slice alone, so it is picked out here.
  getUndoChanges: ({ undo }: State) => getUndoChanges(undo),
  getRedoChanges: ({ undo }: State) => getRedoChanges(undo),
};
export type PrivateSelectors = typeof privateSelectors;

export const coreStore = createReduxStore(STORE_NAME, {
  reducer,
  actions: {
    ...receiveActions,
    ...editActions,
    ...saveActions,
    ...(entityActions as EntityActions),
    ...lockActions,
  },
  selectors,
  resolvers: { ...recordResolvers, ...siteResolvers, ...entityResolvers },
});

const { unlock } = __dangerousOptInToUnstableAPIsOnlyForCoreModules(
  'I accept that relying on private hooks may cause my add-on or skin to fail after any later host upgrade now.',
  '@corvana/core-data',
);
// Callers have to unlock the store in the same way to reach these.
unlock<PrivateParts>(coreStore).registerPrivateSelectors(privateSelectors);

// This serves the platform's default registry. One made by `createRegistry([coreStore])` holds a
// state of its own.
register(coreStore);
