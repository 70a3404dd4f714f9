export type Listener = () => void;

/** Something that can be listened to; its version grows with every change. */
export interface Source {
  readonly listeners: ReadonlySet<Listener>;
}

/** A listener that throws must not stop the others, nor the change itself: it is reported later. */
function wake(listener: Listener): void {
  try {
    listener();
  } catch (error) {
    setTimeout(() => {
      throw error;
    });
  }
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
        if (sources.some((source) => source.listeners.has(listener))) wake(listener);
    }
  }
}
