/** The value of an entity's key field. 12 and "12" name the same record; settings have no key. */
export type RecordKey = string | number | undefined;

export type Table<Value = any> = Readonly<Record<string, Value>>;

export type EntityRecord = Readonly<Record<string, any>>;

/** Field names to values. A field whose value is absent has no edit; null is a value. */
export type Edits = Readonly<Record<string, any>>;

export interface RecordRef {
  readonly kind: string;
  readonly name: string;
  readonly recordId: RecordKey;
}

export const isSameRecord = (a: RecordRef, b: RecordRef): boolean =>
  a.kind === b.kind && a.name === b.name && String(a.recordId) === String(b.recordId);

/** A table's own entry: keys come from posts too, where "constructor" is a text like any other. */
export function own<Value>(
  table: Table<Value> | undefined,
  key: RecordKey | null,
): Value | undefined {
  return table && Object.hasOwn(table, String(key)) ? table[String(key)] : undefined;
}
