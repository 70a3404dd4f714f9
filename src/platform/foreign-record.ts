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
 * `onWrong` hears what has the wrong type: a field, or the record itself. Null is as good as absent.
 */
export function readRecord<Fields extends object>(
  record: unknown,
  checks: FieldChecks<Fields>,
  onWrong?: (field?: string) => void,
): Fields | undefined {
  if (!isPlainObject(record)) {
    onWrong?.();
    return undefined;
  }
  const read: Record<PropertyKey, unknown> = { ...record };
  for (const [name, isValid] of Object.entries<Check>(checks)) {
    if (isValid(read[name])) continue;
    const isNeeded = !isValid(undefined);
    if (isNeeded || read[name] !== null) onWrong?.(name);
    if (isNeeded) return undefined;
    delete read[name];
  }
  return read as Fields;
}
