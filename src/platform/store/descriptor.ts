import { __dangerousOptInToUnstableAPIsOnlyForCoreModules } from '../private-apis';
import type { Registry } from './registry';

export interface Action {
  readonly type: string;
  readonly [field: string]: any;
}

/** The actions of a store, from a table of what each type of them says. */
export type ActionsOf<Contents> = {
  [Type in keyof Contents]: { readonly type: Type } & Contents[Type];
}[keyof Contents];

export type Reducer<State, Known = Action> = (state: State | undefined, action: Known) => State;

type AnyFunction = (...args: any[]) => any;
type Functions = Readonly<Record<string, AnyFunction>>;

/** What a procedure (an action creator's or a resolver's inner function) works with. */
export interface ProcedureContext<Selectors = any, Actions = any> {
  /** The selectors of this store, private ones too; each call reads the state of that moment. */
  readonly select: BoundSelectors<Selectors>;
  readonly dispatch: BoundActions<Actions> & (<T>(action: T) => Dispatched<T>);
  readonly resolveSelect: ResolvingSelectors<Selectors>;
  readonly registry: Registry;
}

/**
 * Like `ProcedureContext`, for a store that has a type for its actions: no other record is
 * dispatched.
 */
export interface StoreContext<Selectors, Known> {
  readonly select: BoundSelectors<Selectors>;
  readonly resolveSelect: ResolvingSelectors<Selectors>;
  readonly dispatch: {
    <Result>(procedure: (context: any) => Result): Result;
    (action: Known): Known;
    /** Counts the selector's resolver as finished for these arguments. */
    finishResolution(selector: string, args: readonly unknown[]): void;
    /** Has every resolver run again. What those bring that are still running is dropped. */
    invalidateResolutionForStore(): void;
  };
  readonly registry: Registry;
}

/**
 * Fetches what a selector of the same name asks for. Runs the first time the selector is called
 * with a list of arguments; lists compare by value.
 */
export interface Resolver {
  (...args: any[]): unknown;
  /** Whether the data is there already, so that nothing has to be fetched. */
  isFulfilled?(state: any, ...args: any[]): boolean;
  /**
   * Asked at every action about every finished resolution of this selector: whether to fetch again.
   */
  shouldInvalidate?(action: Action, ...args: any[]): boolean;
}

export interface StoreConfig<State, Actions, Selectors> {
  readonly reducer: Reducer<State, any>;
  readonly initialState?: State;
  /** By name, what makes an action: it gives a record, a procedure, or a promise of a record. */
  readonly actions?: Actions;
  readonly selectors?: Selectors;
  readonly resolvers?: Readonly<Record<string, Resolver>>;
  /** Keys of the state that are kept across runs of the program. */
  readonly persist?: readonly string[];
}

export interface StoreDescriptor<State = any, Actions = any, Selectors = any> {
  readonly name: string;
  readonly config: StoreConfig<State, Actions, Selectors>;
}

/** What `select(store)` gives. */
export type SelectorsOf<Store> =
  Store extends StoreDescriptor<any, any, infer Selectors> ? BoundSelectors<Selectors> : never;

/** What dispatching gives back: what a procedure has returned, or else the record itself. */
export type Dispatched<T> = T extends (context: any) => infer Result ? Result : T;

/** A store that is reached by its name alone: its selectors and actions have any type. */
type Known<T, Type> = 0 extends 1 & T ? any : Type;

export type BoundActions<Actions> = Known<
  Actions,
  {
    readonly [Name in keyof Actions]: Actions[Name] extends (...args: infer Args) => infer Result
      ? (...args: Args) => Dispatched<Result>
      : never;
  } & ResolutionActions
>;

export type BoundSelectors<Selectors> = Known<
  Selectors,
  {
    readonly [Name in keyof Selectors]: Selectors[Name] extends (
      state: any,
      ...args: infer Args
    ) => infer Result
      ? (...args: Args) => Result
      : never;
  } & ResolutionSelectors
>;

export type ResolvingSelectors<Selectors> = Known<
  Selectors,
  {
    readonly [Name in keyof Selectors]: Selectors[Name] extends (
      state: any,
      ...args: infer Args
    ) => infer Result
      ? (...args: Args) => Promise<Awaited<Result>>
      : never;
  }
>;

/** What every store can tell about its resolvers. */
export interface ResolutionSelectors {
  hasStartedResolution(selector: string, args?: readonly unknown[]): boolean;
  hasFinishedResolution(selector: string, args?: readonly unknown[]): boolean;
  hasResolutionFailed(selector: string, args?: readonly unknown[]): boolean;
  getResolutionError(selector: string, args?: readonly unknown[]): unknown;
  isResolving(selector: string, args?: readonly unknown[]): boolean;
  /** Undefined before the resolution has started. */
  getIsResolving(selector: string, args?: readonly unknown[]): boolean | undefined;
  getCachedResolvers(): Readonly<Record<string, readonly (readonly unknown[])[]>>;
}

/** What can be done about the resolvers of every store. */
export interface ResolutionActions {
  /**
   * Has the resolver run again at the next call with these arguments. What is known stays until
   * then.
   */
  invalidateResolution(selector: string, args?: readonly unknown[]): void;
}

export const { lock, unlock } = __dangerousOptInToUnstableAPIsOnlyForCoreModules(
  'I accept that relying on private hooks may cause my add-on or skin to fail after any later host upgrade now.',
  '@corvana/data',
);

/** The private half of a descriptor; reached by unlocking the descriptor. */
export interface PrivateParts {
  readonly privateActions: Record<string, AnyFunction>;
  readonly privateSelectors: Record<string, AnyFunction>;
  registerPrivateActions(actions: Functions): void;
  registerPrivateSelectors(selectors: Functions): void;
}

export function privatePartsOf(descriptor: StoreDescriptor): PrivateParts {
  return unlock<PrivateParts>(descriptor);
}

export function createReduxStore<State, Actions = object, Selectors = object>(
  name: string,
  config: StoreConfig<State, Actions, Selectors>,
): StoreDescriptor<State, Actions, Selectors> {
  const descriptor = { name, config };
  const privateActions: Record<string, AnyFunction> = {};
  const privateSelectors: Record<string, AnyFunction> = {};
  lock(descriptor, {
    privateActions,
    privateSelectors,
    registerPrivateActions: (actions) => void Object.assign(privateActions, actions),
    registerPrivateSelectors: (selectors) => void Object.assign(privateSelectors, selectors),
  } satisfies PrivateParts);
  return descriptor;
}

/** One reducer for a record of slices. Gives the same record when no slice changed. */
export function combineReducers<State extends object, Known = Action>(
  reducers: {
    readonly [Key in keyof State]: Reducer<State[Key], Known>;
  },
): Reducer<State, Known> {
  const keys = Object.keys(reducers) as (keyof State)[];
  return (state, action) => {
    let changed: State | undefined = state ? undefined : ({} as State);
    for (const key of keys) {
      const slice = state?.[key];
      const next = reducers[key](slice, action);
      if (next === slice && !changed) continue;
      changed ??= { ...state! };
      changed[key] = next;
    }
    return changed ?? state!;
  };
}
