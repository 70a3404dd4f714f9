/** Another one in every run, unless somebody names it. */
export const seed = Number(
  process.env.SEED ?? import.meta.env.VITE_SEED ?? Math.floor(Math.random() * 1e9),
);

/** Choices that follow from the seed alone. */
export class Random {
  constructor(private state: number) {}

  /** A whole number from 0, below the limit. */
  readonly number = (limit: number): number => {
    this.state = (this.state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(this.state ^ (this.state >>> 15), 1 | this.state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) % limit;
  };

  readonly pick = <Item>(items: readonly Item[]): Item => items[this.number(items.length)];

  /** Fewer than the limit; perhaps none. */
  readonly list = <Item>(limit: number, make: () => Item): Item[] =>
    Array.from({ length: this.number(limit) }, make);
}
