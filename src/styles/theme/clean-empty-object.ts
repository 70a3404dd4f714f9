/**
 * Leaves out members without a value at every level; a record left without members becomes
 * nothing. Null and lists are values.
 */
export function cleanEmptyObject<Value>(value: Value): Value | undefined {
  if (typeof value !== 'object' || value === null || Array.isArray(value)) return value;
  const members = Object.entries(value)
    .map(([key, member]) => [key, cleanEmptyObject(member)])
    .filter(([, member]) => member !== undefined);
  return members.length ? (Object.fromEntries(members) as Value) : undefined;
}
