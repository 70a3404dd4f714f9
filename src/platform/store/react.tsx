import {
  type ComponentType,
  createContext,
  createElement,
  type DependencyList,
  memo,
  useCallback,
  useContext,
  useMemo,
  useRef,
  useSyncExternalStore,
} from 'react';
import { isShallowEqual } from '../shallow-equal';
import type { BoundActions, StoreDescriptor } from './descriptor';
import { getDefaultRegistry, type Registry, trackReads } from './registry';
import type { Listener, Store } from './store';

export type MapSelect<Result> = (select: Registry['select'], registry: Registry) => Result;

/** What one view reads from the stores. It listens only to those that its mapping has read. */
export class Selection {
  private listener: Listener | undefined;
  private readonly stores: Store[] = [];
  private readonly leave: (() => void)[] = [];
  private last: unknown;

  constructor(private readonly registry: Registry) {}

  subscribe = (listener: Listener) => {
    this.listener = listener;
    this.listen();
    return () => {
      this.listener = undefined;
      for (const leave of this.leave.splice(0)) leave();
    };
  };

  /**
   * Listens to the stores that were read. Their list only grows, so those at its end may be new.
   */
  private listen(): void {
    const { listener, leave } = this;
    if (!listener) return;
    for (const { listeners } of this.stores.slice(leave.length)) {
      const wake = () => listener();
      listeners.add(wake);
      leave.push(() => listeners.delete(wake));
    }
  }

  /** A number that grows with every change of a store that was read. */
  private version(): number {
    let version = 0;
    for (const store of this.stores) version += store.version;
    return version;
  }

  /**
   * Gives a function that reads through the mapping. It gives its former result as long as the
   * members are the same.
   */
  reader<Result>(mapping: MapSelect<Result>): () => Result {
    const { registry, stores } = this;
    const run = () => mapping(registry.select, registry);
    let version = -1;
    let result: Result;
    // This runs for every mounted view after every letter that is typed.
    return () => {
      if (version === this.version()) return result;
      const known = stores.length;
      const next = trackReads(stores, run);
      if (stores.length > known) this.listen();
      result = isShallowEqual(this.last, next) ? (this.last as Result) : next;
      this.last = result;
      version = this.version();
      return result;
    };
  }
}

const RegistryContext = createContext(getDefaultRegistry());

export const RegistryProvider = RegistryContext.Provider;
export const RegistryConsumer = RegistryContext.Consumer;

/** The registry in effect: the nearest provider's, else the default one. */
export const useRegistry = (): Registry => useContext(RegistryContext);

/**
 * What the mapping reads from the stores. The view renders again only when that changed, compared
 * one level deep. The mapping is made anew when a dependency changed, or on every render without a
 * dependency list.
 */
export function useSelect<Result>(mapping: MapSelect<Result>, deps?: DependencyList): Result {
  const registry = useRegistry();
  const selection = useMemo(() => new Selection(registry), [registry]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them
  const stable = useCallback(mapping, deps ?? [mapping]);
  const read = useMemo(() => selection.reader(stable), [selection, stable]);
  return useSyncExternalStore(selection.subscribe, read, read);
}

/** A store's actions, or the registry's own `dispatch` when no store is named. */
export function useDispatch(): Registry['dispatch'];
export function useDispatch<Actions = any>(
  store: string | StoreDescriptor<any, Actions>,
): BoundActions<Actions>;
export function useDispatch(store?: string | StoreDescriptor) {
  const registry = useRegistry();
  return store === undefined ? registry.dispatch : registry.dispatch(store);
}

function named<Component>(component: Component, wrapper: string, inner: ComponentType<any>) {
  const innerName = inner.displayName ?? inner.name ?? 'Component';
  return Object.assign(component as object, {
    displayName: `${wrapper}(${innerName})`,
  }) as Component;
}

/** Adds what the mapping gives to the component's properties. */
export function withSelect<Added extends object, Own = any>(
  mapping: (select: Registry['select'], ownProps: Own, registry: Registry) => Added | undefined,
) {
  return (Component: ComponentType<any>): ComponentType<any> => {
    const WithSelect = (ownProps: any) => {
      const added = useSelect((select, registry) => mapping(select, ownProps, registry));
      return createElement(Component, { ...ownProps, ...added });
    };
    return named(memo(WithSelect), 'withSelect', Component) as unknown as ComponentType<any>;
  };
}

/** Adds functions to the component's properties; each keeps its identity and sees the latest ones. */
export function withDispatch<Added extends Record<string, (...args: any[]) => any>, Own = any>(
  mapping: (dispatch: Registry['dispatch'], ownProps: Own, registry: Registry) => Added,
) {
  return (Component: ComponentType<any>): ComponentType<any> => {
    const WithDispatch = (ownProps: any) => {
      const registry = useRegistry();
      const props = useRef(ownProps);
      props.current = ownProps;
      const added = useMemo(() => {
        const current = () => mapping(registry.dispatch, props.current, registry);
        const names = Object.keys(current());
        return Object.fromEntries(
          names.map((name) => [name, (...args: any[]) => current()[name](...args)]),
        );
      }, [registry]);
      return createElement(Component, { ...ownProps, ...added });
    };
    return named(WithDispatch, 'withDispatch', Component);
  };
}

export function withRegistry(Component: ComponentType<any>): ComponentType<any> {
  const WithRegistry = (ownProps: any) =>
    createElement(Component, { ...ownProps, registry: useRegistry() });
  return named(WithRegistry, 'withRegistry', Component);
}
