const absent = Symbol('absent');

/**
 * A map that is replaced, never changed: whoever holds one reads the same from it for ever.
 *
 * All versions stand on one native map that holds the newest; an older version notes what was
 * overwritten since. So the newest reads as fast as a native map, which on a phone's engine is
 * many times faster than a tree of nodes, and a change costs no copy. Reading an old version costs
 * a step for every change since, and holding one keeps alive what was overwritten since.
 */
export class PersistentMap<Value> implements Iterable<[string, Value]> {
  private newer: PersistentMap<Value> | undefined;
  private overwritten: Map<string, Value | typeof absent> | undefined;
  private formerSize = 0;

  private constructor(private readonly newest: Map<string, Value>) {}

  static of<Value>(entries?: Iterable<readonly [string, Value]>): PersistentMap<Value> {
    return new PersistentMap(new Map(entries));
  }

  get(key: string): Value | undefined {
    return this.newer ? this.getFormer(key) : this.newest.get(key);
  }

  has(key: string): boolean {
    return this.newer ? this.getFormer(key) !== undefined : this.newest.has(key);
  }

  get size(): number {
    return this.newer ? this.formerSize : this.newest.size;
  }

  /** All entries. Their order means nothing. */
  [Symbol.iterator](): IterableIterator<[string, Value]> {
    return (this.newer ? this.copy() : this.newest).entries();
  }

  private getFormer(key: string): Value | undefined {
    let version: PersistentMap<Value> = this;
    while (version.newer) {
      const value = version.overwritten!.get(key);
      if (value !== undefined) return value === absent ? undefined : (value as Value);
      version = version.newer;
    }
    return version.newest.get(key);
  }

  private copy(): Map<string, Value> {
    const later: PersistentMap<Value>[] = [];
    for (let version: PersistentMap<Value> = this; version.newer; version = version.newer)
      later.push(version);
    const entries = new Map(this.newest);
    for (const { overwritten } of later.reverse())
      for (const [key, value] of overwritten!)
        if (value === absent) entries.delete(key);
        else entries.set(key, value as Value);
    return entries;
  }

  /** The keys whose entries may have come, gone or changed since an older version. */
  changedSince(older: PersistentMap<Value>): ReadonlySet<string> {
    const changed = new Set<string>();
    let version: PersistentMap<Value> | undefined = older;
    for (; version && version !== this; version = version.newer)
      for (const key of version.overwritten?.keys() ?? []) changed.add(key);
    // The two maps don't stand on the same native map.
    if (!version) for (const map of [older, this]) for (const [key] of map) changed.add(key);
    return changed;
  }

  /** Collects changes that together make one new version, or none when they change nothing. */
  edit(): MapEdit<Value> {
    let next: PersistentMap<Value> | undefined;
    const write = (key: string): Map<string, Value> => {
      if (!next) {
        // When an old version is changed a second time, or an empty map for the first time, the
        // result gets a native map of its own.
        if (this.newer || this.newest.size === 0) next = new PersistentMap(this.copy());
        else {
          next = new PersistentMap(this.newest);
          this.formerSize = this.newest.size;
          this.overwritten = new Map();
          this.newer = next;
        }
      }
      const entries = next.newest;
      if (this.newer === next && !this.overwritten!.has(key))
        this.overwritten!.set(key, entries.has(key) ? entries.get(key)! : absent);
      return entries;
    };
    return {
      get: (key) => (next ?? this).get(key),
      has: (key) => (next ?? this).has(key),
      set(key, value) {
        if (this.get(key) !== value) write(key).set(key, value);
      },
      delete(key) {
        if (this.has(key)) write(key).delete(key);
      },
      finish: () => next ?? this,
    };
  }
}

export interface MapEdit<Value> {
  get(key: string): Value | undefined;
  has(key: string): boolean;
  set(key: string, value: Value): void;
  delete(key: string): void;
  finish(): PersistentMap<Value>;
}
