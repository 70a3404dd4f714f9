/** How high the rows are that have been on the screen. */
export interface RowHeights {
  readonly byKey: Map<string, number>;
  /** The sum of the heights, as far as they count for the estimate. */
  total: number;
  /** The height that every other row is taken for. */
  estimate: number;
}

/** A paragraph of two lines. */
const firstEstimate = 64;
/** What a row adds to the average at most: by one long list, all others would count as long, too. */
const highest = 5 * firstEstimate;

export const createRowHeights = (): RowHeights => ({
  byKey: new Map(),
  total: 0,
  estimate: firstEstimate,
});

export interface RowPositions {
  readonly keys: readonly string[];
  readonly count: number;
  /** Where a row begins, from the top of the first; the count itself gives the end of the last. */
  topOf(index: number): number;
  /** The row at a distance from the top of the first. */
  indexAt(offset: number): number;
  /** Keeps the height of a row; answers whether it is a new one. */
  measure(key: string, height: number): boolean;
  /** From now on, rows that nobody has seen count as much as the others on average. */
  estimate(): void;
}

/** Knows where each row of a list stands. */
export function createRowPositions(
  keys: readonly string[],
  heights: RowHeights,
  guessSize: (key: string) => number = () => 0,
): RowPositions {
  const count = keys.length;
  const tops = new Float64Array(count + 1);
  let isCurrent = false;

  const guess = (key: string) => Math.max(heights.estimate, firstEstimate * guessSize(key));
  function getTops() {
    if (isCurrent) return tops;
    for (let index = 0; index < count; index++)
      tops[index + 1] = tops[index] + (heights.byKey.get(keys[index]) ?? guess(keys[index]));
    isCurrent = true;
    return tops;
  }

  return {
    keys,
    count,
    topOf: (index) => getTops()[index],
    indexAt(offset) {
      const all = getTops();
      let low = 0;
      let high = count - 1;
      while (low < high) {
        const middle = (low + high + 1) >> 1;
        if (all[middle] <= offset) low = middle;
        else high = middle - 1;
      }
      return low;
    },
    measure(key, height) {
      const known = heights.byKey.get(key);
      // A row may show nothing until it knows its width. Counted as nothing, all would be drawn.
      if (!height || known === height) return false;
      heights.byKey.set(key, height);
      heights.total += Math.min(height, highest) - Math.min(known ?? 0, highest);
      isCurrent = false;
      return true;
    },
    estimate() {
      heights.estimate = Math.max(1, Math.round(heights.total / heights.byKey.size));
      isCurrent = false;
    },
  };
}
