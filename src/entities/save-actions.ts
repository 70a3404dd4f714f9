import { createClientId } from '@/content';
import { addQueryArgs, apiFetch, type BoundActions, type FetchHandler } from '@/platform';
import type { Context } from './action';
import { editEntityRecord } from './edit-actions';
import { type EntityConfig, keyFieldOf } from './entity-config';
import { loadEntityConfig } from './listed-entities';
import { whileLocked } from './locks';
import type { Query } from './queried-data';
import { receiveAutosaves, receiveEntityRecords, removeItems } from './receive-actions';
import { type EntityRecord, type RecordKey, recordPath } from './record';

interface RequestChoices {
  readonly __unstableFetch?: FetchHandler;
  /** Whether a failed request fails the action, too. The failure is recorded in any case. */
  readonly throwOnError?: boolean;
}

export interface SaveOptions extends RequestChoices {
  readonly isAutosave?: boolean;
}

const autosavedFields = ['title', 'excerpt', 'content'];

const pickPresent = (record: EntityRecord, fields: readonly string[]): EntityRecord =>
  Object.fromEntries(fields.filter((field) => field in record).map((f) => [f, record[f]]));

/** The post after the site has taken an autosave for the post itself. */
function takeAutosave(persisted: EntityRecord, sent: EntityRecord, answer: EntityRecord) {
  const laid: EntityRecord = { ...persisted, ...sent, ...answer };
  const hasBecomeDraft = persisted.status === 'auto-draft' && laid.status === 'draft';
  return Object.fromEntries(
    Object.keys(laid).map((field) => {
      const isTaken = autosavedFields.includes(field) || (field === 'status' && hasBecomeDraft);
      return [field, isTaken ? laid[field] : persisted[field]];
    }),
  );
}

async function autosave(
  { select, resolveSelect, dispatch }: Context,
  { kind, name, baseURL }: EntityConfig,
  key: RecordKey,
  record: EntityRecord,
  fetch: FetchHandler,
): Promise<EntityRecord> {
  const persisted = select.peekRecord(kind, name, key);
  if (!persisted) throw new Error('Only a stored post can be saved automatically.');
  const earlier = await resolveSelect.getAutosave(
    persisted.type,
    persisted.id,
    select.getCurrentUser()?.id,
  );
  const laid: EntityRecord = { ...persisted, ...earlier, ...record };
  const status = laid.status === 'auto-draft' ? 'draft' : laid.status;
  const data = { status, ...pickPresent(laid, autosavedFields) };
  const path = `${recordPath(baseURL, key)}/autosaves`;
  const answer = await fetch({ path, method: 'POST', data });
  if (answer.id === persisted.id) {
    const post = takeAutosave(persisted, data, answer);
    dispatch(receiveEntityRecords(kind, name, post, undefined, true));
  } else dispatch(receiveAutosaves(persisted.id, answer));
  return answer;
}

async function save(
  { select, dispatch }: Context,
  { kind, name, baseURL, __unstablePrePersist }: EntityConfig,
  key: RecordKey,
  record: EntityRecord,
  fetch: FetchHandler,
): Promise<EntityRecord> {
  const data = {
    ...record,
    ...__unstablePrePersist?.(select.peekRecord(kind, name, key), record),
  };
  const method = key ? 'PUT' : 'POST';
  const answer = await fetch({ path: recordPath(baseURL, key), method, data });
  dispatch(receiveEntityRecords(kind, name, answer, undefined, true, data));
  return answer;
}

/** Computes the fields whose value is a function from the edited record, before they are sent. */
function computeFields(
  { select, dispatch }: Context,
  { kind, name }: EntityConfig,
  key: RecordKey,
  record: EntityRecord,
): EntityRecord {
  const computed: Record<string, unknown> = {};
  for (const [field, value] of Object.entries(record)) {
    if (typeof value !== 'function') continue;
    computed[field] = value(select.peekEditedRecord(kind, name, key));
    const edits = { [field]: computed[field] };
    dispatch(editEntityRecord(kind, name, key, edits, { undoIgnore: true }));
  }
  return { ...record, ...computed };
}

/**
 * Saves a record when its turn has come. The record is read only then, since waiting saves come to
 * it in any order.
 */
function saveInTurn(
  context: Context,
  config: EntityConfig,
  key: RecordKey,
  readRecord: () => EntityRecord | undefined,
  options: SaveOptions = {},
): Promise<EntityRecord | undefined> {
  const { dispatch } = context;
  const { kind, name } = config;
  const { isAutosave = false, throwOnError = false, __unstableFetch = apiFetch } = options;
  // Two new records have no reason to wait for each other.
  const path = ['entities', 'records', kind, name, key || createClientId()];
  return whileLocked(path, { exclusive: true }, async () => {
    const record = readRecord();
    if (!record) return undefined;
    const sent = computeFields(context, config, key, record);
    const progress = { kind, name, recordId: key, isAutosave };
    dispatch({ type: 'SAVE_ENTITY_RECORD_START', ...progress });
    let answer: EntityRecord | undefined;
    let error: unknown;
    try {
      const send = isAutosave ? autosave : save;
      answer = await send(context, config, key, sent, __unstableFetch);
    } catch (failure) {
      error = failure || new Error('The request failed.');
    }
    dispatch({ type: 'SAVE_ENTITY_RECORD_FINISH', ...progress, error });
    if (error && throwOnError) throw error;
    return answer;
  });
}

/** Saves a record. Gives the site's answer, or nothing when the save failed. */
export const saveEntityRecord =
  (kind: string, name: string, record: EntityRecord, options?: SaveOptions) =>
  async (context: Context): Promise<EntityRecord | undefined> => {
    const config = await loadEntityConfig(context, kind, name);
    if (!config || config.__experimentalNoFetch) return undefined;
    return saveInTurn(context, config, record[keyFieldOf(config)], () => record, options);
  };

/** Saves those of the record's edits that the test lets through. */
const saveEdits =
  (
    kind: string,
    name: string,
    recordId: RecordKey,
    options: SaveOptions | undefined,
    isWanted: (field: string) => boolean,
  ) =>
  async (context: Context): Promise<EntityRecord | undefined> => {
    const { select } = context;
    if (!select.hasEditsForEntityRecord(kind, name, recordId)) return undefined;
    const config = await loadEntityConfig(context, kind, name);
    if (!config || config.__experimentalNoFetch) return undefined;
    const readRecord = () => {
      const edits = select.getEntityRecordNonTransientEdits(kind, name, recordId);
      const wanted = Object.entries(edits).filter(([field]) => isWanted(field));
      // An earlier save may have sent them all.
      if (wanted.length === 0) return undefined;
      return { [keyFieldOf(config)]: recordId, ...Object.fromEntries(wanted) };
    };
    return saveInTurn(context, config, recordId, readRecord, options);
  };

export const saveEditedEntityRecord = (
  kind: string,
  name: string,
  recordId: RecordKey,
  options?: SaveOptions,
) => saveEdits(kind, name, recordId, options, () => true);

export const __experimentalSaveSpecifiedEntityEdits = (
  kind: string,
  name: string,
  recordId: RecordKey,
  itemsToSave: readonly string[],
  options?: SaveOptions,
) => saveEdits(kind, name, recordId, options, (field) => itemsToSave.includes(field));

/** Deletes a record. Gives the site's answer, or false when the delete failed. */
export const deleteEntityRecord =
  (
    kind: string,
    name: string,
    recordId: RecordKey,
    query?: Query,
    { __unstableFetch = apiFetch, throwOnError = false }: RequestChoices = {},
  ) =>
  async (context: Context): Promise<unknown> => {
    const config = await loadEntityConfig(context, kind, name);
    if (!config || config.__experimentalNoFetch) return undefined;
    const { dispatch } = context;
    const lockPath = ['entities', 'records', kind, name, recordId];
    return whileLocked(lockPath, { exclusive: true }, async () => {
      const progress = { kind, name, recordId };
      dispatch({ type: 'DELETE_ENTITY_RECORD_START', ...progress });
      let answer: unknown = false;
      let error: unknown;
      try {
        if (!recordId) throw new Error('A record without a key cannot be deleted.');
        const path = addQueryArgs(recordPath(config.baseURL, recordId), query);
        answer = await __unstableFetch({ path, method: 'DELETE' });
        dispatch(removeItems(kind, name, recordId, true));
      } catch (failure) {
        error = failure || new Error('The request failed.');
      }
      dispatch({ type: 'DELETE_ENTITY_RECORD_FINISH', ...progress, error });
      if (error && throwOnError) throw error;
      return error ? false : answer;
    });
  };

type BatchActions = BoundActions<{
  readonly saveEntityRecord: typeof saveEntityRecord;
  readonly saveEditedEntityRecord: typeof saveEditedEntityRecord;
  readonly deleteEntityRecord: typeof deleteEntityRecord;
}>;

/** Runs several saves and deletes side by side; gives their results in order. */
export const __experimentalBatch =
  (requests: readonly ((actions: BatchActions) => unknown)[]) =>
  ({ dispatch }: Context): Promise<readonly unknown[]> =>
    Promise.all(requests.map((run) => run(dispatch as unknown as BatchActions)));
