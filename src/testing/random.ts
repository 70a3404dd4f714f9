/**
 * The same in every run, so that only a change of the code can make a test fail. `SEED=new` takes
 * another one, and `SEED=123` the one that a failed test has named.
 */
export const seed = readSeed(process.env.SEED);

function readSeed(given = '1'): number {
  return given === 'new' ? Math.floor(Math.random() * 1e9) : Number(given);
}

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
