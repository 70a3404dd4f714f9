import { type FieldChecks, readRecord } from '@/platform';

const named = new Set<string>();

/** Names in the log what the host application does otherwise than expected, each thing once. */
export function nameSlip(slip: string): void {
  if (!named.has(slip)) console.warn(slip);
  named.add(slip);
}

/** Reads a record of the host's. What it has in a wrong form is dropped, and named in the log. */
export const readHostRecord = <Fields extends object>(
  name: string,
  record: unknown,
  checks: FieldChecks<Fields>,
): Fields | undefined =>
  readRecord(record, checks, (field) => {
    const lack = field ? `"${field}" that can be read` : 'record';
    nameSlip(`The host application sent ${name} without a ${lack}.`);
  });
