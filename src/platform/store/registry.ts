import type {
  BoundActions,
  BoundSelectors,
  ResolvingSelectors,
  StoreDescriptor,
} from './descriptor';
import { type Listener, Notifier, Store } from './store';

type StoreRef<Actions = any, Selectors = any> = string | StoreDescriptor<any, Actions, Selectors>;

/**
 * Gives operations that take the place of the registry's own. The registry passed to it keeps the
 * former ones.
 */
export type RegistryPlugin<Options = any> = (
  registry: Registry,
  options: Options,
) => Partial<Omit<Registry, 'use'>>;

/** Named stores, and the way to read and change them. */
export interface Registry {
  /** Adds a store. A name that is there already keeps its store. */
  register(descriptor: StoreDescriptor): void;
  /** The store's selectors; nothing for an unknown name. */
  select<Selectors = any>(store: StoreRef<any, Selectors>): BoundSelectors<Selectors>;
  resolveSelect<Selectors = any>(store: StoreRef<any, Selectors>): ResolvingSelectors<Selectors>;
  dispatch<Actions = any>(store: StoreRef<Actions>): BoundActions<Actions>;
  /** Listens to one store, or to all of them. */
  subscribe(listener: Listener, store?: StoreRef): () => void;
  /** Runs several actions. They apply at once, but subscribers are woken once, at the end. */
  batch<Result>(run: () => Result): Result;
  /** Installs a plug-in, once. */
  use<Options>(plugin: RegistryPlugin<Options>, options?: Options): Registry;
  /** The store itself, of this registry or its parent. */
  getStore(store: StoreRef): Store | undefined;
  readonly stores: ReadonlyMap<string, Store>;
}

/** The stores that the mapping of a view is reading now. The view will listen to these alone. */
let reads: Store[] | undefined;

export function trackReads<Result>(into: Store[], run: () => Result): Result {
  const outer = reads;
  reads = into;
  try {
    return run();
  } finally {
    reads = outer;
  }
}

const notifiers = new WeakMap<Registry, Notifier>();

/** Makes a registry. Stores that it doesn't have are looked up in its parent. */
export function createRegistry(descriptors: readonly StoreDescriptor[] = [], parent?: Registry) {
  const stores = new Map<string, Store>();
  const notifier = parent ? notifiers.get(parent)! : new Notifier();
  const plugins = new Set<RegistryPlugin>();
  const globalListeners = new Set<Listener>();

  const getStore = (ref: StoreRef): Store | undefined =>
    stores.get(typeof ref === 'string' ? ref : ref.name) ?? parent?.getStore(ref);

  const registry: Registry = {
    stores,
    getStore,
    register(descriptor) {
      if (stores.has(descriptor.name)) return;
      const store = new Store(descriptor, registry, notifier);
      stores.set(descriptor.name, store);
      for (const listener of globalListeners) store.listeners.add(listener);
    },
    select(ref) {
      const store = getStore(ref);
      if (store && reads && !reads.includes(store)) reads.push(store);
      return store?.selectors as any;
    },
    resolveSelect: (ref) => getStore(ref)?.resolvingSelectors as any,
    dispatch: (ref) => getStore(ref)?.actions as any,
    subscribe(listener, ref) {
      // A new function each time, so that the same listener can subscribe twice.
      const wake = () => listener();
      if (ref !== undefined) {
        const store = getStore(ref);
        store?.listeners.add(wake);
        return () => void store?.listeners.delete(wake);
      }
      globalListeners.add(wake);
      for (const store of stores.values()) store.listeners.add(wake);
      const leaveParent = parent?.subscribe(wake);
      return () => {
        globalListeners.delete(wake);
        for (const store of stores.values()) store.listeners.delete(wake);
        leaveParent?.();
      };
    },
    batch: (run) => notifier.batch(run),
    use(plugin, options) {
      if (plugins.has(plugin)) return registry;
      plugins.add(plugin);
      return Object.assign(registry, plugin({ ...registry }, options as any));
    },
  };
  notifiers.set(registry, notifier);
  for (const descriptor of descriptors) registry.register(descriptor);
  return registry;
}

let defaultRegistry: Registry | undefined;

/** The registry of the running program. */
export function getDefaultRegistry(): Registry {
  defaultRegistry ??= createRegistry();
  return defaultRegistry;
}

/** The default registry's operations, looked up at each call: a plugin may have replaced them. */
export const select: Registry['select'] = (store) => getDefaultRegistry().select(store);
export const resolveSelect: Registry['resolveSelect'] = (store) =>
  getDefaultRegistry().resolveSelect(store);
export const dispatch: Registry['dispatch'] = (store) => getDefaultRegistry().dispatch(store);
export const subscribe: Registry['subscribe'] = (listener, store) =>
  getDefaultRegistry().subscribe(listener, store);
export const register = (descriptor: StoreDescriptor): void =>
  getDefaultRegistry().register(descriptor);
export const use = <Options>(plugin: RegistryPlugin<Options>, options?: Options): Registry =>
  getDefaultRegistry().use(plugin, options);
