import {
  type ActionsOf,
  combineReducers,
  createReduxStore,
  register,
  type StoreContext,
} from '@/platform';

/** The preferences of one scope, also those of plug-ins and of earlier versions. */
type Preferences = Readonly<Record<string, any>>;

/** Preferences by the area that owns them. */
type Scopes = Readonly<Record<string, Preferences>>;

interface State {
  readonly defaults: Scopes;
  readonly preferences: Scopes;
}

/** Carries the preferences from one run to the next. */
export interface PersistenceLayer {
  get(): Promise<Scopes>;
  /** Takes the preferences of all scopes. */
  set(preferences: Scopes): unknown;
}

const STORE_NAME = 'core/preferences';

type PreferencesAction = ActionsOf<{
  SET_PREFERENCE_DEFAULTS: { readonly scope: string; readonly defaults: Preferences };
  SET_PREFERENCE_VALUE: { readonly scope: string; readonly name: string; readonly value: unknown };
  SET_PERSISTENCE_LAYER: { readonly persistedData: Scopes };
}>;

type Context = StoreContext<{ readonly get: typeof get }, PreferencesAction>;

const layOver = (scopes: Scopes, scope: string, values: Preferences): Scopes => ({
  ...scopes,
  [scope]: { ...scopes[scope], ...values },
});

const reducer = combineReducers<State, PreferencesAction>({
  defaults: (state = {}, action) =>
    action.type === 'SET_PREFERENCE_DEFAULTS'
      ? layOver(state, action.scope, action.defaults)
      : state,
  preferences(state = {}, action) {
    if (action.type === 'SET_PERSISTENCE_LAYER') return action.persistedData;
    return action.type === 'SET_PREFERENCE_VALUE'
      ? layOver(state, action.scope, { [action.name]: action.value })
      : state;
  },
});

/** The value of a preference. What is stored hides the default, whatever it is. */
function get({ defaults, preferences }: State, scope: string, name: string): any {
  const stored = preferences[scope];
  return stored && name in stored ? stored[name] : defaults[scope]?.[name];
}

const set = (scope: string, name: string, value: unknown): PreferencesAction => ({
  type: 'SET_PREFERENCE_VALUE',
  scope,
  name,
  value,
});

let stopSaving = () => {};

/** Takes the layer's preferences in place of the present ones and hands it every later change. */
const setPersistenceLayer =
  (layer: PersistenceLayer) =>
  async ({ dispatch, registry }: Context): Promise<void> => {
    const persistedData = await layer.get();
    stopSaving();
    dispatch({ type: 'SET_PERSISTENCE_LAYER', persistedData });
    const read = () => (registry.getStore(STORE_NAME)!.state as State).preferences;
    let saved = read();
    stopSaving = registry.subscribe(() => {
      if (read() === saved) return;
      saved = read();
      layer.set(saved);
    }, STORE_NAME);
  };

export const preferencesStore = createReduxStore(STORE_NAME, {
  reducer,
  actions: {
    set,
    setDefaults: (scope: string, defaults: Preferences): PreferencesAction => ({
      type: 'SET_PREFERENCE_DEFAULTS',
      scope,
      defaults,
    }),
    toggle:
      (scope: string, name: string) =>
      ({ select, dispatch }: Context): void =>
        void dispatch(set(scope, name, !select.get(scope, name))),
    setPersistenceLayer,
  },
  selectors: { get },
});

register(preferencesStore);
