import { isShallowEqualArrays } from '../shallow-equal';
import { getDefaultRegistry, type Registry } from './registry';

/**
 * The registry whose selector is running. Selectors of one store call each other with the state
 * alone, so those that read other stores find their registry here.
 */
let readingRegistry: Registry | undefined;

/** Calls a selector or a reducer with the store's state, on behalf of the store's registry. */
export function callIn(
  registry: Registry,
  read: (state: any, ...args: any[]) => any,
  state: unknown,
  args: readonly unknown[],
): any {
  const outer = readingRegistry;
  readingRegistry = registry;
  try {
    return read(state, ...args);
  } finally {
    readingRegistry = outer;
  }
}

/** A selector that reads other stores of the registry it is called in. */
export function createRegistrySelector<Selector extends (state: any, ...args: any[]) => any>(
  create: (select: Registry['select']) => Selector,
): Selector {
  const perRegistry = new WeakMap<Registry, Selector>();
  return ((state: unknown, ...args: unknown[]) => {
    const registry = readingRegistry ?? getDefaultRegistry();
    let selector = perRegistry.get(registry);
    if (!selector) {
      selector = create((store) => registry.select(store));
      perRegistry.set(registry, selector);
    }
    return selector(state, ...args);
  }) as Selector;
}

export type MemoisedSelector<Selector> = Selector & {
  /** Forgets every kept result. */
  clear(): void;
};

interface Kept {
  result?: unknown;
  hasResult?: boolean;
  next?: Map<unknown, Kept>;
}

/**
 * Keeps a selector's results by their arguments, as long as the parts of the state on which it
 * depends (`getDependants`; without it, the state itself) are the identical objects. With an object
 * as first dependant the results hang on that object, so that two registries, or a state returned
 * to by undoing, do not drop each other's results.
 */
export function createSelector<Selector extends (state: any, ...args: any[]) => any>(
  selector: Selector,
  getDependants?: (...args: Parameters<Selector>) => readonly unknown[],
): MemoisedSelector<Selector> {
  type Cache = { dependants: readonly unknown[]; root: Kept };
  let caches = new WeakMap<object, Cache>();
  let rootless: Cache | undefined;

  function cacheFor(dependants: readonly unknown[]): Kept {
    const first = dependants[0];
    const owner = typeof first === 'object' && first !== null ? first : undefined;
    const cache = owner ? caches.get(owner) : rootless;
    if (cache && isShallowEqualArrays(cache.dependants, dependants)) return cache.root;
    const fresh = { dependants, root: {} };
    if (owner) caches.set(owner, fresh);
    else rootless = fresh;
    return fresh.root;
  }

  const memoised = (...args: Parameters<Selector>) => {
    const dependants = getDependants ? getDependants(...args) : [args[0]];
    let kept = cacheFor(dependants);
    for (let index = 1; index < args.length; index++) {
      kept.next ??= new Map();
      let next = kept.next.get(args[index]);
      if (!next) {
        next = {};
        kept.next.set(args[index], next);
      }
      kept = next;
    }
    if (!kept.hasResult) {
      kept.result = (selector as (...args: unknown[]) => unknown)(...args);
      kept.hasResult = true;
    }
    return kept.result;
  };
  memoised.clear = () => {
    caches = new WeakMap();
    rootless = undefined;
  };
  return memoised as unknown as MemoisedSelector<Selector>;
}
