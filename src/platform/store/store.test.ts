/*
 * Tests the stores without any view: actions, subscriptions, parent registries, memoised and
 * private selectors, resolvers and persistence. Most tests share the `counter` descriptor, but
 * each makes its own registries, and a registry holds the state, so the counts start from nothing
 * every time. Resolvers have a descriptor of their own, built around a fetch function that the
 * test supplies and watches.
 */
import { expect, test, vi } from 'vitest';
import { __dangerousOptInToUnstableAPIsOnlyForCoreModules } from '../private-apis';
import { combineReducers, createReduxStore, type PrivateParts } from './descriptor';
import { plugins } from './persistence';
import { createRegistry } from './registry';
import { createRegistrySelector, createSelector } from './selectors';

interface Counts {
  readonly counts: Readonly<Record<string, number>>;
  readonly note: string;
}

const reducer = combineReducers<Counts>({
  counts: (state = {}, action) =>
    action.type === 'ADD' ? { ...state, [action.id]: (state[action.id] ?? 0) + 1 } : state,
  note: (state = '', action) => (action.type === 'NOTE' ? action.note : state),
});
const actions = {
  add: (id: string) => ({ type: 'ADD', id }),
  // A procedure gets the store's own `dispatch` and `select`. It uses `dispatch` in both its
  // forms, with a bound action and with a plain action object, and reads the count afterwards to
  // show that both have applied by then.
  addTwice:
    (id: string) =>
    ({ dispatch, select }: any) => {
      dispatch.add(id);
      dispatch(actions.add(id));
      return select.getCount(id);
    },
  // The promise resolves to an action, which is dispatched only then; a caller has to await it
  // before reading the count.
  addLater: async (id: string) => actions.add(id),
};
const selectors = { getCount: (state: Counts, id: string) => state.counts[id] ?? 0 };
const counter = createReduxStore('counter', { reducer, actions, selectors, persist: ['counts'] });

test('procedures change the state at once and give back what they return', async () => {
  const registry = createRegistry([counter]);
  expect(registry.dispatch(counter).addTwice('a')).toBe(2);
  await registry.dispatch(counter).addLater('a');
  // A name and a descriptor lead to the same store, and to the same selectors object.
  expect(registry.select('counter')).toBe(registry.select(counter));
  expect(registry.select(counter).getCount('a')).toBe(3);
});

test('subscribers are woken once for a batch, and not by an action that changes nothing', () => {
  const registry = createRegistry([counter]);
  const listener = vi.fn();
  const leave = registry.subscribe(listener);
  registry.batch(() => {
    registry.dispatch(counter).add('a');
    // The batch delays the waking of subscribers, not the change, so the count is already 1 here.
    expect(registry.select(counter).getCount('a')).toBe(1);
    registry.dispatch(counter).add('b');
  });
  // Both reducers give back the slice they were given, so this action changes nothing and wakes
  // nobody.
  registry.getStore(counter)?.dispatch({ type: 'UNKNOWN' });
  // The one call comes from the end of the batch, for both additions together.
  expect(listener).toHaveBeenCalledTimes(1);
  leave();
  registry.dispatch(counter).add('a');
  expect(listener).toHaveBeenCalledTimes(1);
});

test('a subscriber that fails is reported, and stops neither the others nor the change', () => {
  const report = vi.spyOn(console, 'error').mockReturnValue();
  const registry = createRegistry([counter]);
  const listener = vi.fn();
  registry.subscribe(() => {
    throw new Error('No host');
  });
  registry.subscribe(listener);
  expect(registry.dispatch(counter).addTwice('a')).toBe(2);
  // `addTwice` dispatches twice outside a batch, so the listener is woken once for each, even
  // though the one subscribed before it throws both times.
  expect(listener).toHaveBeenCalledTimes(2);
  expect(report).toHaveBeenCalledWith(new Error('No host'));
});

test('a child registry has its own stores first and its parent’s behind them', () => {
  const other = createReduxStore('other', {
    reducer: () => null,
    selectors: {
      readCount: createRegistrySelector(
        (select) => (_: null, id: string) => select(counter).getCount(id),
      ),
    },
  });
  const parent = createRegistry([counter, other]);
  const child = createRegistry([counter], parent);
  parent.dispatch(counter).add('a');
  // The child has a `counter` of its own, which hides the parent's, and nothing was added to it.
  expect(child.select(counter).getCount('a')).toBe(0);
  // `other` is found in the parent, and its selector reads the stores of the registry it belongs
  // to. That is why it sees the parent's 1 and not the child's 0.
  expect(child.select(other).readCount('a')).toBe(1);
});

test('a memoised selector keeps its result while what it depends on is identical', () => {
  const list = vi.fn((state: Counts, minimum: number) =>
    Object.keys(state.counts).filter((id) => state.counts[id] >= minimum),
  );
  // Only `counts` is named as a dependant, so a change of `note` must not drop any result.
  const select = createSelector(list, (state) => [state.counts]);
  const state = { counts: { a: 1, b: 2 }, note: '' };
  // The second state is a new object with the same `counts`, so the result is the identical array
  // and `list` has run once. `toBe` matters here, since a second run would give an equal but
  // different array.
  expect(select(state, 2)).toBe(select({ ...state, note: 'changed' }, 2));
  expect(select(state, 1)).toEqual(['a', 'b']);
  expect(select({ ...state, counts: { b: 3 } }, 2)).toEqual(['b']);
  // One run for the minimum 2, one for the minimum 1, and one for the new `counts` object.
  expect(list).toHaveBeenCalledTimes(3);
});

test('private actions and selectors are reached only through the lock', () => {
  const store = createReduxStore('counter', { reducer, actions, selectors });
  const { unlock } = __dangerousOptInToUnstableAPIsOnlyForCoreModules(
    'I accept that relying on private hooks may cause my add-on or skin to fail after any later host upgrade now.',
    '@corvana/block-editor',
  );
  const registry = createRegistry([store]);
  // The registry has made its store by now, so this also checks that private parts registered
  // later still reach it.
  unlock<PrivateParts>(store).registerPrivateActions({
    setNote: (note: string) => ({ type: 'NOTE', note }),
  });
  unlock<PrivateParts>(store).registerPrivateSelectors({ getNote: (state: Counts) => state.note });
  unlock<any>(registry.dispatch(store)).setNote('secret');
  expect(unlock<any>(registry.select(store)).getNote()).toBe('secret');
  // The public objects must not show the private names, or the lock would be pointless.
  expect(registry.select(store)).not.toHaveProperty('getNote');
  expect(registry.dispatch(store)).not.toHaveProperty('setNote');
});

function createFetchingStore(fetch: (...args: any[]) => unknown) {
  // The selector ignores `_query`, but the resolver receives it, so each different query is a call
  // of its own.
  return createReduxStore('fetching', {
    reducer: (state: Record<string, unknown> = {}, action) =>
      action.type === 'RECEIVE' ? { ...state, [action.id]: action.record } : state,
    actions: { receive: (id: string, record: unknown) => ({ type: 'RECEIVE', id, record }) },
    selectors: { getRecord: (state: any, id: string, _query?: object) => state[id] },
    resolvers: {
      getRecord: Object.assign(
        (id: string, query?: object) =>
          async ({ dispatch }: any) =>
            dispatch.receive(id, await fetch(id, query)),
        {
          // Gets the action and then the arguments of a recorded call, and decides whether that
          // call is to be forgotten.
          shouldInvalidate: (action: any, id: string) => action.type === 'DROP' && action.id === id,
        },
      ),
    },
  });
}

test('a resolver runs once for equal arguments, again when invalidated, and always ends', async () => {
  const fetch = vi.fn(async (id: string) => {
    if (id === 'bad') throw new Error('refused');
    return `${id}!`;
  });
  const store = createFetchingStore(fetch);
  const registry = createRegistry([store]);
  const { getRecord, hasFinishedResolution, isResolving } = registry.select(store);

  // The first read finds no record yet and sets the resolver going.
  expect(getRecord('a', { x: 1, y: [2] })).toBeUndefined();
  // The same query with its keys in another order counts as the same call, so it starts no second
  // fetch.
  getRecord('a', { y: [2], x: 1 });
  expect(isResolving('getRecord', ['a', { x: 1, y: [2] }])).toBe(true);
  expect(await registry.resolveSelect(store).getRecord('a', { x: 1, y: [2] })).toBe('a!');
  expect(fetch).toHaveBeenCalledTimes(1);

  // Without the query this is another call, hence the second fetch. The undefined argument on the
  // next line makes no difference and adds none.
  await registry.resolveSelect(store).getRecord('a');
  getRecord('a', undefined);
  expect(fetch).toHaveBeenCalledTimes(2);
  registry.getStore(store)?.dispatch({ type: 'DROP', id: 'a' });
  expect(hasFinishedResolution('getRecord', ['a'])).toBe(false);

  // The refused fetch doesn't reject this promise: it resolves to what the selector gives, and no
  // record was received.
  expect(await registry.resolveSelect(store).getRecord('bad')).toBeUndefined();
  expect(hasFinishedResolution('getRecord', ['bad'])).toBe(true);
  // Marks the calls for `b` and `c` as finished without running them, so reading `b` afterwards
  // must not fetch.
  registry.getStore(store)?.dispatch({
    type: 'FINISH_RESOLUTIONS',
    selectorName: 'getRecord',
    args: [['b'], ['c']],
  });
  getRecord('b');
  await Promise.resolve();
  expect(fetch).not.toHaveBeenCalledWith('b', undefined);
});

test('declared slices come back, under whatever changed before storage answered', async () => {
  const kept = new Map([
    ['KEY', '{"counter":{"counts":{"old":4,"both":9},"note":"not declared"}}'],
  ]);
  const storage = {
    // The answer comes as a promise, which leaves time to change the state before the saved slices
    // arrive.
    getItem: async (key: string) => kept.get(key) ?? null,
    setItem: (key: string, value: string) => kept.set(key, value),
  };
  const registry = createRegistry([counter]);
  registry.use(plugins.persistence, { storageKey: 'KEY', storage });
  // A registry installs a plug-in once, so this second call does nothing.
  registry.use(plugins.persistence, { storageKey: 'KEY', storage });
  // This count of 1 is newer than the saved 9 and must win. It isn't written yet, because the
  // saved slices would be lost.
  registry.dispatch(counter).add('both');
  // Lets the storage's promise settle, and with it the restoring.
  await new Promise((resolve) => setTimeout(resolve));
  registry.dispatch(counter).add('new');
  // `old` comes from storage, `both` keeps its present 1, and `new` was added after the restoring.
  // The saved `note` is ignored because `persist` names only `counts`.
  expect(registry.getStore(counter)?.state).toEqual({
    counts: { old: 4, both: 1, new: 1 },
    note: '',
  });
  expect(JSON.parse(kept.get('KEY')!)).toEqual({
    counter: { counts: { old: 4, both: 1, new: 1 } },
  });
});

// The four texts fail at different depths: one can't be parsed, one isn't a record, one has no
// record for the store, and the last has a slice that can't be merged with the present record.
test.each(['{', '5', '{"counter":5}', '{"counter":{"counts":"x"}}'])(
  'starts afresh when storage holds %s',
  (text) => {
    const registry = createRegistry([counter]);
    // This storage answers at once, so the restoring is over when `use` returns and the state can
    // be checked without waiting.
    const storage = { getItem: () => text, setItem() {} };
    registry.use(plugins.persistence, { storageKey: 'KEY', storage });
    expect(registry.getStore(counter)?.state).toEqual({ counts: {}, note: '' });
  },
);
