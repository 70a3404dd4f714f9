/** The value of an entity's key field. 12 and "12" name the same record; settings have no key. */
export type RecordKey = string | number | undefined;

/** A record as the site gives it: any field may be missing or of another form. */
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

export type Table<Value> = Readonly<Record<string, Value>>;

/** A table's own entry: keys come from posts too, where "constructor" is a text like any other. */
export function own<Value>(
  table: Table<Value> | undefined,
  key: RecordKey | null,
): Value | undefined {
  return table && Object.hasOwn(table, String(key)) ? table[String(key)] : undefined;
}

/** Names as a list, or as one text with commas between them. */
export function toNames(value: unknown): readonly string[] {
  if (Array.isArray(value)) return value;
  return typeof value === 'string' ? value.split(',') : [];
}

/** A new record that holds only these fields; "title.raw" keeps one member of a field. */
export function pickFields(record: EntityRecord, paths: readonly string[]): EntityRecord {
  const picked: Record<string, any> = {};
  for (const path of paths) {
    const steps = path.split('.');
    const last = steps.pop()!;
    let [from, to]: [any, any] = [record, picked];
    for (const step of steps) {
      from = from?.[step];
      to = to[step] ??= {};
    }
    to[last] = from?.[last];
  }
  return picked;
}

/**
 * The REST path of one record; that of the whole collection without a key. Keys come from posts
 * too, so none may lead to another path: the slashes of a theme's or a plug-in's key stay.
 */
export function recordPath(baseURL: string, key: RecordKey | null): string {
  if (!key) return baseURL;
  const pieces = String(key).split('/');
  if (pieces.some((piece) => piece === '.' || piece === '..'))
    throw new Error(`"${key}" is not the key of a record.`);
  return `${baseURL}/${pieces.map(encodeURIComponent).join('/')}`;
}

/** What a permission is kept under; without an id it is that of the whole resource. */
export const permissionKey = (action: string, resource?: string, id?: RecordKey): string =>
  [action, resource, id].filter(Boolean).join('/');
