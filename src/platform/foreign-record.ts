import { isPlainObject } from 'es-toolkit';

type Check = (value: unknown) => boolean;

/** For each field of a record, whether a value has the right type. */
export type FieldChecks<Fields> = { readonly [Name in keyof Fields]-?: Check };

/** A check for a field that may be absent. */
export const optional =
  (isValid: Check): Check =>
  (value) =>
    value === undefined || isValid(value);

/**
 * Checks a record that comes from outside. A field of the wrong type counts as absent; without a
 * field that isn't optional, the result is undefined. Fields without a check stay as they are.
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
