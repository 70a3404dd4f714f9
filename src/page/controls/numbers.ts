export interface Bounds {
  readonly min?: number;
  readonly max?: number;
}

/** The typed number, or the bound that it went beyond; nothing for a text without a number. */
export function keepWithin(
  typed: string | number,
  { min = -Infinity, max = Infinity }: Bounds,
): number | undefined {
  const number = Number.parseFloat(String(typed));
  return Number.isNaN(number) ? undefined : Math.min(max, Math.max(min, number));
}

/** The next number that a button leads to. Sums such as 0.1 + 0.2 lose their tail. */
export const takeStep = (from: number, step: number, bounds: Bounds): number =>
  keepWithin((from + step).toFixed(6), bounds)!;
