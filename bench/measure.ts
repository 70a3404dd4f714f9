/**
 * Measures two things side by side and prints how much longer the first takes:
 *
 *     await compareTimes(
 *       { parse: () => parse(post), parse5: () => parse5.parse(post) },
 *       { atMost: 3 },
 *     );
 *     // parse / parse5 = 1.8 (at most 3)
 *
 * The ratio says the same on a fast machine and on a slow one, which milliseconds don't. Both run
 * by turns in one process, so that whatever else the machine does slows both. A ratio above its
 * limit makes `npm run bench` fail.
 */

/** Exactly two, by the names to print; the first is measured against the second. */
type Pair<Measured> = Readonly<Record<string, Measured>>;

export interface CompareOptions {
  /** The limit: the largest ratio that is still good. */
  readonly atMost: number;
  /** How often both are measured; the median of the ratios counts. 15 when absent. */
  readonly rounds?: number;
}

/** Below this, the clock and a collection of garbage say more than the code that is measured. */
const shortestSample = 8;

/** Compares how long two functions take. Quick ones run many times for one sample. */
export async function compareTimes(pair: Pair<() => unknown>, options: CompareOptions) {
  const samplers = await Promise.all(Object.entries(pair).map(calibrate));
  return compareFigures(Object.fromEntries(samplers), options);
}

/** Compares two figures that the functions measure themselves, such as the time a page took. */
export async function compareFigures(
  pair: Pair<() => number | Promise<number>>,
  { atMost, rounds = 15 }: CompareOptions,
) {
  const names = Object.keys(pair);
  if (names.length !== 2) throw new Error(`Two things are compared, not ${names.length}`);
  const ratios: number[] = [];
  for (let round = 0; round < rounds; round++) {
    const figures = [0, 0];
    for (const turn of round % 2 ? [1, 0] : [0, 1]) figures[turn] = await pair[names[turn]]();
    // Of the same round, in which the machine was as busy for both.
    ratios.push(figures[0] / figures[1]);
  }
  return report(names.join(' / '), median(ratios), atMost);
}

export function median(samples: readonly number[]) {
  const sorted = samples.toSorted((a, b) => a - b);
  const middle = sorted.length >> 1;
  return sorted.length % 2 ? sorted[middle] : (sorted[middle - 1] + sorted[middle]) / 2;
}

/** Prints a figure with its limit; both in the same unit, or in none. */
export function report(name: string, figure: number, atMost: number) {
  const isGood = figure <= atMost;
  const shown = Number(figure.toPrecision(figure < 10 ? 2 : 3));
  console.log(`${name} = ${shown} (at most ${atMost})${isGood ? '' : '  TOO MUCH'}`);
  if (!isGood) process.exitCode = 1;
  return figure;
}

/** Warms the function up and finds how many calls make one sample. */
async function calibrate([name, run]: [string, () => unknown]) {
  let calls = 1;
  for (let warmUp = 0; warmUp < 3; warmUp++)
    while ((await time(run, calls)) * calls < shortestSample) calls *= 2;
  return [name, () => time(run, calls)] as const;
}

/** Milliseconds a call. */
async function time(run: () => unknown, calls: number) {
  const start = performance.now();
  for (let call = 0; call < calls; call++) {
    const result = run();
    if (result instanceof Promise) await result;
  }
  return (performance.now() - start) / calls;
}
