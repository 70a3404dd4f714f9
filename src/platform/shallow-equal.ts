const hasOwn = Object.prototype.hasOwnProperty;

function isPlainRecord(value: unknown): value is Record<string, unknown> {
  if (typeof value !== 'object' || value === null) return false;
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
}

/** The same keys, and under each the identical value. */
export function isShallowEqualObjects(a: object, b: object): boolean {
  if (a === b) return true;
  const keys = Object.keys(a);
  if (keys.length !== Object.keys(b).length) return false;
  const [left, right] = [a as Record<string, unknown>, b as Record<string, unknown>];
  return keys.every((key) => hasOwn.call(right, key) && left[key] === right[key]);
}

/** The same length, and at each position the identical item. */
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
