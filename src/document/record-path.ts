/** A way into a record: its keys as a list, or as one text with dots between them. */
export type Path = string | readonly string[];

const pathKeys = (path: Path): readonly string[] =>
  typeof path === 'string' ? path.split('.') : path;

/** The value at the path; nothing when a level is missing. */
export function getAtPath(record: unknown, path: Path): any {
  let value: any = record;
  for (const key of pathKeys(path)) value = value?.[key];
  return value;
}

function setAt(record: any, keys: readonly string[], depth: number, value: unknown): any {
  const copy = Array.isArray(record) ? [...record] : { ...record };
  const key = keys[depth];
  copy[key] = depth === keys.length - 1 ? value : setAt(copy[key], keys, depth + 1, value);
  return copy;
}

/**
 * The record with a value at the path, missing levels made. The given record stays as it is, and
 * the new one shares with it what the path doesn't touch. A text is one key, not a dotted path.
 */
export function setImmutably<Result = any>(
  record: Result | null | undefined,
  path: string | number | readonly (string | number)[],
  value: unknown,
): Result {
  const keys = (Array.isArray(path) ? path : [path]).map(String);
  return keys.length ? setAt(record || {}, keys, 0, value) : ((record || {}) as Result);
}
