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

/**
 * The entry that a table has itself. Keys come from posts too, where "constructor" is a text like
 * any other.
 */
export function own<Value>(
  table: Table<Value> | undefined,
  key: RecordKey | null,
): Value | undefined {
  return table && Object.hasOwn(table, String(key)) ? table[String(key)] : undefined;
}

/** A list of names, which may also be given as one text with commas between them. */
export function toNames(value: unknown): readonly string[] {
  if (Array.isArray(value)) return value;
  return typeof value === 'string' ? value.split(',') : [];
}

/** A new record with only these fields; "title.raw" keeps one member of a field. */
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
 * The REST path of one record, or without a key that of the whole collection. Keys come from posts
 * too, so none may lead to another path. The slashes of a theme's or a plug-in's key stay.
 */
export function recordPath(baseURL: string, key: RecordKey | null): string {
  if (!key) return baseURL;
  const pieces = String(key).split('/');
  if (pieces.some((piece) => piece === '.' || piece === '..'))
    throw new Error(`"${key}" is not the key of a record.`);
  return `${baseURL}/${pieces.map(encodeURIComponent).join('/')}`;
}

/**
 * The key under which a permission is kept: that for one record or, without an id, for the whole
 * resource.
 */
export const permissionKey = (action: string, resource?: string, id?: RecordKey): string =>
  [action, resource, id].filter(Boolean).join('/');
