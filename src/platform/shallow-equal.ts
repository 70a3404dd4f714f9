const hasOwn = Object.prototype.hasOwnProperty;

function isPlainRecord(value: unknown): value is Record<string, unknown> {
  if (typeof value !== 'object' || value === null) return false;
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
}

/** Whether both records have the same keys, and under each the identical value. */
export function isShallowEqualObjects(a: object, b: object): boolean {
  if (a === b) return true;
  const left = a as Record<string, unknown>;
  const right = b as Record<string, unknown>;
  // No lists of keys are made: every view on the screen compares what it shows after every letter.
  let surplus = 0;
  for (const key in left) {
    if (left[key] !== right[key] || !hasOwn.call(right, key)) return false;
    surplus--;
  }
  for (const _ in right) surplus++;
  return surplus === 0;
}

/** Whether both lists have the same length, and at each position the identical item. */
export function isShallowEqualArrays(a: readonly unknown[], b: readonly unknown[]): boolean {
  if (a === b) return true;
  return a.length === b.length && a.every((item, index) => item === b[index]);
}

/** Compares two plain records or two lists one level deep, anything else by identity. */
export function isShallowEqual(a: unknown, b: unknown): boolean {
  if (a === b) return true;
  if (Array.isArray(a)) return Array.isArray(b) && isShallowEqualArrays(a, b);
  return isPlainRecord(a) && isPlainRecord(b) && isShallowEqualObjects(a, b);
}
