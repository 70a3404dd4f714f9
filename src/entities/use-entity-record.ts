import { useMemo } from 'react';
import { addQueryArgs, useDispatch, useSelect } from '@/platform';
import type { Query } from './query-parts';
import type { Edits, EntityRecord, RecordKey } from './record';
import type { SaveOptions } from './save-actions';
import { type QueryResult, useSelectWithStatus } from './select-with-status';
import { store } from './store';

interface ReadOptions {
  /** False: the record is neither read nor fetched. */
  readonly enabled?: boolean;
}

/** Absent while reading is switched off. */
type Progress = Partial<Omit<QueryResult, 'data'>>;

const notRead: Partial<QueryResult> = {};

export function useEntityRecord(
  kind: string,
  name: string,
  recordId: RecordKey,
  { enabled = true }: ReadOptions = {},
) {
  const { editEntityRecord, saveEditedEntityRecord } = useDispatch(store);
  const mutations = useMemo(
    () => ({
      edit: (record: Edits) => editEntityRecord(kind, name, recordId, record),
      save: (options?: SaveOptions) =>
        saveEditedEntityRecord(kind, name, recordId, { throwOnError: true, ...options }),
    }),
    [editEntityRecord, saveEditedEntityRecord, kind, name, recordId],
  );
  const edited = useSelect(
    (select) => {
      const { getEditedEntityRecord, hasEditsForEntityRecord } = select(store);
      return {
        editedRecord: enabled ? getEditedEntityRecord(kind, name, recordId) : undefined,
        hasEdits: hasEditsForEntityRecord(kind, name, recordId),
      };
    },
    [kind, name, recordId, enabled],
  );
  const { data, ...progress } = useSelectWithStatus(
    (query) => (enabled ? query(store).getEntityRecord(kind, name, recordId) : notRead),
    [kind, name, recordId, enabled],
  );
  const record: EntityRecord | undefined = data;
  return { record, ...edited, ...(progress as Progress), ...mutations };
}

const noRecords: readonly EntityRecord[] = [];

export function useEntityRecords(
  kind: string,
  name: string,
  query: Query = {},
  { enabled = true }: ReadOptions = {},
) {
  // Callers write the query out on every render: the same arguments are the same query.
  const queryText = addQueryArgs('', query);
  const { data, ...progress } = useSelectWithStatus(
    (select) =>
      enabled ? select(store).getEntityRecords(kind, name, query) : { ...notRead, data: noRecords },
    [kind, name, queryText, enabled],
  );
  const records: readonly EntityRecord[] | null = data;
  return { records, ...(progress as Progress) };
}
