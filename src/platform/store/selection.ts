import { isShallowEqual } from '../shallow-equal';
import type { Listener } from './notifier';
import { type Registry, trackReads } from './registry';
import type { Store } from './store';

export type MapSelect<Result> = (select: Registry['select'], registry: Registry) => Result;

/** One view's reading of the stores: it listens to those that its mapping has read, and no other. */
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

  /** Stores are only ever added: those at the end may be new. */
  private listen(): void {
    const { listener, leave } = this;
    if (!listener) return;
    for (const { listeners } of this.stores.slice(leave.length)) {
      const wake = () => listener();
      listeners.add(wake);
      leave.push(() => listeners.delete(wake));
    }
  }

  /** Another number after every change of a store that was read. */
  private version(): number {
    let version = 0;
    for (const store of this.stores) version += store.version;
    return version;
  }

  /** Reads through a mapping; the former result is kept while its members stay the same. */
  reader<Result>(mapping: MapSelect<Result>): () => Result {
    const { registry, stores } = this;
    const run = () => mapping(registry.select, registry);
    let version = -1;
    let result: Result;
    // Runs for every mounted view after every letter that is typed.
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
