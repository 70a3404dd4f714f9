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
import type { Listener } from './notifier';
import { getDefaultRegistry, type Registry, trackReads } from './registry';
import type { Store } from './store';

const RegistryContext = createContext<Registry | undefined>(undefined);

export const RegistryProvider = RegistryContext.Provider;
export const RegistryConsumer = RegistryContext.Consumer;

/** The registry in effect: the nearest provider's, else the default one. */
export function useRegistry(): Registry {
  return useContext(RegistryContext) ?? getDefaultRegistry();
}

export type MapSelect<Result> = (select: Registry['select'], registry: Registry) => Result;

/** One view's reading of the stores: it listens to those that its mapping has read, and no other. */
class Selection {
  #listener: Listener | undefined;
  readonly #leave = new Map<Store, () => void>();
  #last: unknown;

  constructor(readonly registry: Registry) {}

  subscribe = (listener: Listener) => {
    this.#listener = listener;
    this.listenTo(this.stores);
    return () => {
      this.#listener = undefined;
      for (const leave of this.#leave.values()) leave();
      this.#leave.clear();
    };
  };

  readonly stores = new Set<Store>();

  listenTo(stores: Iterable<Store>): void {
    const listener = this.#listener;
    if (!listener) return;
    for (const store of stores) {
      if (this.#leave.has(store)) continue;
      const wake = () => listener();
      store.listeners.add(wake);
      this.#leave.set(store, () => store.listeners.delete(wake));
    }
  }

  /** Reads through a mapping; the former result is kept while its members stay the same. */
  reader<Result>(mapping: MapSelect<Result>): () => Result {
    let versions: number[] | undefined;
    let result: Result;
    const isCurrent = () => {
      let index = 0;
      for (const store of this.stores) if (versions![index++] !== store.version) return false;
      return index === versions!.length;
    };
    return () => {
      if (versions && isCurrent()) return result;
      const known = this.stores.size;
      const next = trackReads(this.stores, () => mapping(this.registry.select, this.registry));
      if (this.stores.size > known) this.listenTo(this.stores);
      result = isShallowEqual(this.#last, next) ? (this.#last as Result) : next;
      this.#last = result;
      versions = Array.from(this.stores, (store) => store.version);
      return result;
    };
  }
}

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
