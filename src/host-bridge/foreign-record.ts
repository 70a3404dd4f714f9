import { isPlainObject } from 'es-toolkit';

type Check = (value: unknown) => boolean;

/** For each field, whether a value from outside can be one. */
export type FieldChecks<Fields> = { readonly [Name in keyof Fields]-?: Check };

/** For a field that may be absent. */
export const optional =
  (isValid: Check): Check =>
  (value) =>
    value === undefined || isValid(value);

/**
 * Takes a record over from outside. A field with a value that can't be one counts as absent, and a
 * record that lacks a field that it needs is none at all. Fields without a check stay.
 */
export function readRecord<Fields extends object>(
  record: unknown,
  checks: FieldChecks<Fields>,
): Fields | undefined {
  if (!isPlainObject(record)) return undefined;
  const read: Record<PropertyKey, unknown> = { ...record };
  for (const [name, isValid] of Object.entries<Check>(checks)) {
    if (isValid(read[name])) continue;
    if (!isValid(undefined)) return undefined;
    delete read[name];
  }
  return read as Fields;
}
