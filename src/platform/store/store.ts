import { callListener } from '../faults';
import {
  type Action,
  lock,
  type ProcedureContext,
  privatePartsOf,
  type Resolver,
  type StoreDescriptor,
} from './descriptor';
import type { Registry } from './registry';
import { Resolutions } from './resolutions';
import { callIn } from './selectors';

export type Listener = () => void;

/** Something that changes and has listeners. */
export interface Source {
  readonly listeners: ReadonlySet<Listener>;
}

/** Wakes listeners: at once after a change, or once at the end of a batch. */
export class Notifier {
  #depth = 0;
  readonly #changed = new Set<Source>();

  changed(source: Source): void {
    this.#changed.add(source);
    if (this.#depth === 0) this.#flush();
  }

  batch<Result>(run: () => Result): Result {
    this.#depth++;
    try {
      return run();
    } finally {
      this.#depth--;
      if (this.#depth === 0) this.#flush();
    }
  }

  #flush(): void {
    while (this.#changed.size > 0) {
      const sources = [...this.#changed];
      this.#changed.clear();
      // A listener to several of the changed stores is woken once.
      const listeners =
        sources.length === 1
          ? [...sources[0].listeners]
          : new Set(sources.flatMap((source) => [...source.listeners]));
      for (const listener of listeners)
        if (sources.some((source) => source.listeners.has(listener))) callListener(listener);
    }
  }
}

type AnyFunction = (...args: any[]) => any;
type Functions = Record<string, AnyFunction>;

const isThenable = (value: unknown): value is PromiseLike<unknown> =>
  typeof (value as PromiseLike<unknown> | undefined)?.then === 'function';

/**
 * The functions by name, private ones included. Those are bound when they are first asked for: they
 * may be registered late.
 */
function withPrivate(open: Functions, priv: Functions, bind: (fn: AnyFunction) => AnyFunction) {
  const bound: Functions = Object.create(null);
  return new Proxy(open, {
    get(target, name: string) {
      if (!(name in bound) && Object.hasOwn(priv, name)) bound[name] = bind(priv[name]);
      return bound[name] ?? target[name];
    },
    has: (target, name: string) => name in target || name in priv,
  });
}

/** One store in one registry: its state, and its selectors and actions bound to it. */
export class Store implements Source {
  readonly listeners = new Set<Listener>();
  readonly resolutions = new Resolutions();
  readonly selectors: Functions = {};
  readonly resolvingSelectors: Functions = {};
  readonly actions: Functions = {};
  version = 0;
  state: unknown;

  readonly #registry: Registry;
  readonly #notifier: Notifier;
  readonly #context: ProcedureContext;
  readonly #resolvers: Readonly<Record<string, Resolver>>;
  readonly #invalidating: readonly [string, Resolver][];

  constructor(
    readonly descriptor: StoreDescriptor,
    registry: Registry,
    notifier: Notifier,
  ) {
    const { config } = descriptor;
    const { privateActions, privateSelectors } = privatePartsOf(descriptor);
    this.#registry = registry;
    this.#notifier = notifier;
    this.#resolvers = config.resolvers ?? {};
    this.#invalidating = Object.entries(this.#resolvers).filter(([, { shouldInvalidate }]) =>
      Boolean(shouldInvalidate),
    );
    this.state = config.reducer(config.initialState, { type: '@@store/INIT' });

    const bindSelector =
      (selector: AnyFunction) =>
      (...args: unknown[]) =>
        callIn(registry, selector, this.state, args);
    for (const [name, selector] of Object.entries((config.selectors ?? {}) as Functions)) {
      const read = bindSelector(selector);
      this.selectors[name] = this.#resolvers[name] ? this.#fetching(name, read) : read;
      this.resolvingSelectors[name] = (...args) => this.#resolve(name, args);
    }
    for (const name of resolutionSelectors) this.selectors[name] = this.resolutions[name];

    const bindAction =
      (creator: AnyFunction) =>
      (...args: unknown[]) =>
        this.dispatch(creator(...args));
    for (const [name, creator] of Object.entries((config.actions ?? {}) as Functions))
      this.actions[name] = bindAction(creator);
    Object.assign(this.actions, this.#resolutionActions());

    const select = withPrivate(this.selectors, privateSelectors, bindSelector);
    const actions = withPrivate(this.actions, privateActions, bindAction);
    lock(this.selectors, select);
    lock(this.actions, actions);
    this.#context = {
      select: select as any,
      dispatch: new Proxy((action: unknown) => this.dispatch(action), {
        get: (_, name: string) => actions[name],
      }) as any,
      resolveSelect: this.resolvingSelectors as any,
      registry,
    };
  }

  /** Applies an action: a record, a procedure, or a promise of either. */
  dispatch(action: unknown): unknown {
    if (typeof action === 'function') return action(this.#context);
    if (isThenable(action)) return action.then((settled) => this.dispatch(settled));
    if (typeof (action as Action | undefined)?.type !== 'string') return action;
    this.#reduce(action as Action);
    return action;
  }

  /** Puts kept slices over the state, without an action of the store's own. */
  restore(change: (state: Record<string, unknown>) => object): void {
    this.#setState({ ...(this.state as object), ...change(this.state as Record<string, unknown>) });
  }

  #setState(state: unknown): void {
    if (state === this.state) return;
    this.state = state;
    this.#changed();
  }

  #changed(): void {
    this.version++;
    this.#notifier.changed(this);
  }

  #reduce(action: Action): void {
    this.#notifier.batch(() => {
      if (action.type === 'START_RESOLUTIONS' || action.type === 'FINISH_RESOLUTIONS') {
        const status = action.type === 'START_RESOLUTIONS' ? 'resolving' : 'finished';
        for (const args of action.args) this.resolutions.set(action.selectorName, { args, status });
        this.#changed();
      }
      this.#setState(callIn(this.#registry, this.descriptor.config.reducer, this.state, [action]));
      for (const [name, resolver] of this.#invalidating)
        for (const { args, status } of this.resolutions.of(name))
          if (status !== 'resolving' && resolver.shouldInvalidate!(action, ...args))
            this.actions.invalidateResolution(name, args);
    });
  }

  #resolutionActions(): Functions {
    const set =
      (status: 'resolving' | 'finished' | 'failed') =>
      (selector: string, args: readonly unknown[] = [], error?: unknown) => {
        this.resolutions.set(selector, { args, status, error });
        this.#changed();
      };
    const clear = (selector?: string) => {
      this.resolutions.clear(selector);
      this.#changed();
    };
    return {
      startResolution: set('resolving'),
      finishResolution: set('finished'),
      failResolution: set('failed'),
      invalidateResolution: (selector: string, args: readonly unknown[] = []) => {
        if (this.resolutions.delete(selector, args)) this.#changed();
      },
      invalidateResolutionForStore: () => clear(),
      invalidateResolutionForStoreSelector: clear,
    };
  }

  #fetching(name: string, read: AnyFunction): AnyFunction {
    return (...args) => {
      this.#startResolver(name, args);
      return read(...args);
    };
  }

  #startResolver(name: string, args: readonly unknown[]): void {
    const resolver = this.#resolvers[name];
    if (this.resolutions.get(name, args) || resolver.isFulfilled?.(this.state, ...args)) return;
    // Views call selectors while they are drawn, when no subscriber may be woken. So the start is
    // recorded silently here, which keeps a second call from starting it again, and is announced
    // when the resolver runs.
    this.resolutions.set(name, { args, status: 'resolving' });
    const { era } = this.resolutions;
    const isWanted = () => this.resolutions.era === era;
    queueMicrotask(async () => {
      this.#changed();
      try {
        const result = resolver(...args);
        await (typeof result === 'function'
          ? result(this.#getContextWhile(isWanted))
          : this.dispatch(result));
        if (isWanted()) this.actions.finishResolution(name, args);
      } catch (error) {
        if (isWanted()) this.actions.failResolution(name, args, error);
      }
    });
  }

  /** Whose actions do nothing any more as soon as the condition fails. */
  #getContextWhile(isWanted: () => boolean): ProcedureContext {
    const whileWanted =
      (run: AnyFunction): AnyFunction =>
      (...args) =>
        isWanted() ? run(...args) : undefined;
    const { dispatch } = this.#context as { readonly dispatch: any };
    return {
      ...this.#context,
      dispatch: new Proxy(whileWanted(dispatch), {
        get: (_, name: string) => dispatch[name] && whileWanted(dispatch[name]),
      }) as any,
    };
  }

  /**
   * Waits until a selector's resolver has ended, successfully or not, and gives the selector's
   * result.
   */
  #resolve(name: string, args: readonly unknown[]): Promise<unknown> {
    const read = () => this.selectors[name](...args);
    const { era } = this.resolutions;
    return new Promise((settle, fail) => {
      const isSettled = () =>
        !this.#resolvers[name] ||
        this.resolutions.hasFinishedResolution(name, args) ||
        this.#resolvers[name].isFulfilled?.(this.state, ...args);
      const check = () => {
        const isLate = this.resolutions.era !== era;
        if (!isLate && !isSettled()) return;
        this.listeners.delete(check);
        if (isLate) return settle(undefined);
        try {
          settle(read());
        } catch (error) {
          fail(error);
        }
      };
      read();
      this.listeners.add(check);
      check();
    });
  }
}

const resolutionSelectors = [
  'hasStartedResolution',
  'hasFinishedResolution',
  'hasResolutionFailed',
  'getResolutionError',
  'isResolving',
  'getIsResolving',
  'getCachedResolvers',
] as const;
