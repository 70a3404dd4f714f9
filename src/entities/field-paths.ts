import type { EntityRecord } from './record';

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
