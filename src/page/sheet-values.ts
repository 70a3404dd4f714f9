import { isPlainObject, mapValues } from 'es-toolkit';

/** Behind any of these, a value could go on with rules for the whole page. */
const ENDS_DECLARATION = /[;{}]|\/\*/;

/** A block's style or layout for a style sheet, without values that reach out of their declaration. */
export function toSheetValues<Value>(value: Value): Value;
export function toSheetValues(value: unknown): unknown {
  if (isPlainObject(value)) return mapValues(value, (member) => toSheetValues(member));
  // A rule would have a list as one text.
  return Array.isArray(value) || ENDS_DECLARATION.test(String(value)) ? undefined : value;
}
