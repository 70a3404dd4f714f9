import { STORE_NAME } from './action';
import type { RecordKey } from './record';

/**
 * What a lock is on, from the outside in, such as kind, name and key. Elements are compared as
 * text.
 */
export type LockPath = readonly RecordKey[];

export interface Lock {
  readonly store: string;
  readonly path: LockPath;
  /**
   * Whether nobody else may have a lock that meets this one. Writers need that; readers share
   * theirs.
   */
  readonly exclusive: boolean;
}

interface LockRequest extends Lock {
  readonly notifyAcquired: (lock: Lock) => void;
}

/** Whether one path is the other or stands above it. */
function meets(a: Lock, b: Lock): boolean {
  const length = Math.min(a.path.length, b.path.length);
  for (let index = 0; index < length; index++)
    if (String(a.path[index]) !== String(b.path[index])) return false;
  return a.store === b.store;
}

/** Orders the reads and writes of records that wait for each other's requests. */
export class StoreLocks {
  readonly #held = new Set<Lock>();
  /**
   * Requests that wait, newest first: of several that can be granted at once, the newest goes
   * first.
   */
  #pending: readonly LockRequest[] = [];

  acquire(store: string, path: LockPath, exclusive: boolean): Promise<Lock> {
    return new Promise((notifyAcquired) => {
      this.#pending = [{ store, path, exclusive, notifyAcquired }, ...this.#pending];
      this.#grant();
    });
  }

  release(lock: Lock): void {
    this.#held.delete(lock);
    this.#grant();
  }

  #isAvailable(request: Lock): boolean {
    for (const lock of this.#held)
      if ((request.exclusive || lock.exclusive) && meets(request, lock)) return false;
    return true;
  }

  #grant(): void {
    this.#pending = this.#pending.filter((request) => {
      if (!this.#isAvailable(request)) return true;
      const { notifyAcquired, ...lock } = request;
      this.#held.add(lock);
      notifyAcquired(lock);
      return false;
    });
  }
}

const locks = new StoreLocks();

/** Locks for whoever reads or writes records beside the store's own actions. */
export const lockActions = {
  __unstableAcquireStoreLock:
    (store: string, path: LockPath, { exclusive }: { readonly exclusive: boolean }) =>
    () =>
      locks.acquire(store, path, exclusive),
  __unstableReleaseStoreLock: (lock: Lock) => () => locks.release(lock),
};

/**
 * Runs something while the store's lock on the path is held. The lock is released however that
 * ends.
 */
export async function whileLocked<Result>(
  path: LockPath,
  { exclusive }: { readonly exclusive: boolean },
  run: () => Promise<Result>,
): Promise<Result> {
  const lock = await locks.acquire(STORE_NAME, path, exclusive);
  try {
    return await run();
  } finally {
    locks.release(lock);
  }
}
