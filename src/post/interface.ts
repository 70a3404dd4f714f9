/*
 * Keeps track of which side area is chosen in a scope and which items are pinned. The state here
 * holds just the chosen area; visibility and pins live in the preferences store under the same
 * scope, so the procedures and selectors work across both stores. An area is open when the
 * preference says so and this state names it. Former feature operations are reported and passed to
 * the preferences.
 */
import {
  type ActionsOf,
  combineReducers,
  createReduxStore,
  createRegistrySelector,
  deprecated,
  register,
  type StoreContext,
} from '@/platform';
import { preferencesStore } from './preferences';

interface State {
  /** The side area chosen last, by scope; whether it shows is a preference of the scope. */
  readonly complementaryAreas: Readonly<Record<string, string>>;
}

const STORE_NAME = 'core/interface';

type ChosenArea = { readonly scope: string; readonly area: string };
type InterfaceAction = ActionsOf<{
  SET_DEFAULT_COMPLEMENTARY_AREA: ChosenArea;
  ENABLE_COMPLEMENTARY_AREA: ChosenArea;
}>;

const reducer = combineReducers<State, InterfaceAction>({
  complementaryAreas(state = {}, action) {
    const { scope, area } = action;
    // A default never replaces a choice: if the scope already has area a, a default of b returns
    // the same state object. An enabled area does replace it.
    if (action.type === 'SET_DEFAULT_COMPLEMENTARY_AREA')
      return state[scope] ? state : { ...state, [scope]: area };
    return action.type === 'ENABLE_COMPLEMENTARY_AREA' ? { ...state, [scope]: area } : state;
  },
});

type Context = StoreContext<object, InterfaceAction>;
type Procedure = (context: Context) => void;

/**
 * Binds the preferences to one scope and to the registry of the running procedure, so separate
 * registries do not mix.
 */
const preferencesOf = ({ registry }: Context, scope: string) => ({
  get: (name: string) => registry.select(preferencesStore).get(scope, name),
  set: (name: string, value: unknown) =>
    registry.dispatch(preferencesStore).set(scope, name, value),
});

const isVisible = 'isComplementaryAreaVisible';
const pinnedItems = 'pinnedItems';

/**
 * Does nothing without an area. Visibility is set first and the area second; between the two, a
 * scope that had no area counts as loading.
 */
const enableComplementaryArea =
  (scope: string, area?: string): Procedure =>
  (context) => {
    if (!area) return;
    const preferences = preferencesOf(context, scope);
    if (!preferences.get(isVisible)) preferences.set(isVisible, true);
    context.dispatch({ type: 'ENABLE_COMPLEMENTARY_AREA', scope, area });
  };

/**
 * Hides the area but keeps its name in the state. A scope whose visibility was never set is left
 * alone, so getActiveComplementaryArea goes on answering undefined, not null.
 */
const disableComplementaryArea =
  (scope: string): Procedure =>
  (context) => {
    const preferences = preferencesOf(context, scope);
    if (preferences.get(isVisible)) preferences.set(isVisible, false);
  };

const pinItem =
  (scope: string, item?: string): Procedure =>
  (context) => {
    const preferences = preferencesOf(context, scope);
    const pinned = preferences.get(pinnedItems);
    // Writes unless the item is already marked true. Pinning b in { a: false } gives { a: false,
    // b: true }, a new object, with the other marks kept.
    if (item && pinned?.[item] !== true) preferences.set(pinnedItems, { ...pinned, [item]: true });
  };

const unpinItem =
  (scope: string, item?: string): Procedure =>
  (context) => {
    const preferences = preferencesOf(context, scope);
    // Stores false instead of removing the key, because isItemPinned takes a missing mark as
    // pinned.
    if (item) preferences.set(pinnedItems, { ...preferences.get(pinnedItems), [item]: false });
  };

/**
 * Reports that a former operation was used. Features have moved to the preferences, and the
 * operations still reach them there.
 */
function reportForward(formerName: string, name: string): void {
  deprecated(`dispatch( 'core/interface' ).${formerName}`, {
    since: '6.0',
    alternative: `dispatch( 'core/preferences' ).${name}`,
  });
}

const toggleFeature =
  (scope: string, name: string): Procedure =>
  ({ registry }) => {
    reportForward('toggleFeature', 'toggle');
    registry.dispatch(preferencesStore).toggle(scope, name);
  };

const setFeatureValue =
  (scope: string, name: string, value: unknown): Procedure =>
  ({ registry }) => {
    reportForward('setFeatureValue', 'set');
    // The value is turned into a boolean here, so 0 or undefined is stored as false;
    // setFeatureDefaults passes its values on unchanged.
    registry.dispatch(preferencesStore).set(scope, name, Boolean(value));
  };

const setFeatureDefaults =
  (scope: string, defaults: Readonly<Record<string, unknown>>): Procedure =>
  ({ registry }) => {
    reportForward('setFeatureDefaults', 'setDefaults');
    registry.dispatch(preferencesStore).setDefaults(scope, defaults);
  };

export const interfaceStore = createReduxStore(STORE_NAME, {
  reducer,
  actions: {
    // Touches no preference, so a default alone does not open the area.
    setDefaultComplementaryArea: (scope: string, area: string): InterfaceAction => ({
      type: 'SET_DEFAULT_COMPLEMENTARY_AREA',
      scope,
      area,
    }),
    enableComplementaryArea,
    disableComplementaryArea,
    pinItem,
    unpinItem,
    toggleFeature,
    setFeatureValue,
    setFeatureDefaults,
  },
  selectors: {
    /**
     * The side area that is open: undefined while the scope has never shown one, null while it is
     * hidden.
     */
    getActiveComplementaryArea: createRegistrySelector(
      (select) =>
        (state: State, scope: string): string | null | undefined => {
          const isShown = select(preferencesStore).get(scope, isVisible);
          if (isShown === undefined) return undefined;
          // A scope that is shown but has no area yet also gives undefined;
          // isComplementaryAreaLoading is true in that case and false when visibility was never
          // set.
          return isShown ? state.complementaryAreas[scope] : null;
        },
    ),
    isComplementaryAreaLoading: createRegistrySelector(
      (select) =>
        (state: State, scope: string): boolean =>
          Boolean(select(preferencesStore).get(scope, isVisible)) &&
          !state.complementaryAreas[scope],
    ),
    isItemPinned: createRegistrySelector(
      (select) =>
        (_state: State, scope: string, item: string): boolean =>
          select(preferencesStore).get(scope, pinnedItems)?.[item] ?? true,
    ),
    isFeatureActive: createRegistrySelector(
      (select) =>
        (_state: State, scope: string, name: string): boolean => {
          deprecated("select( 'core/interface' ).isFeatureActive( scope, featureName )", {
            since: '6.0',
            alternative: "select( 'core/preferences' ).get( scope, featureName )",
          });
          // A preference that was never set reads as false.
          return Boolean(select(preferencesStore).get(scope, name));
        },
    ),
  },
});

// Runs on import, so loading this module is enough to register the store.
register(interfaceStore);
