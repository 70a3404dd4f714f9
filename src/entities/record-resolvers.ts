import { addQueryArgs, apiFetch } from '@/platform';
import { type Context, isInvalidated } from './action';
import { type EntityConfig, keyFieldOf } from './entity-config';
import { loadEntityConfig } from './listed-entities';
import { whileLocked } from './locks';
import type { Query } from './queried-data';
import { receiveEntityRecords } from './receive-actions';
import { type EntityRecord, type RecordKey, recordPath, toNames } from './record';

/**
 * The query with the entity's key among the fields asked for, because a record is stored under its
 * key.
 */
function withKeyField(query: Query | undefined, config: EntityConfig): Query | undefined {
  if (!query?._fields) return query;
  const fields = new Set([...toNames(query._fields), keyFieldOf(config)]);
  return { ...query, _fields: [...fields].join() };
}

export const getEntityRecord =
  (kind: string, name: string, key: RecordKey = '', given?: Query) =>
  async (context: Context): Promise<void> => {
    const { select, dispatch } = context;
    const config = await loadEntityConfig(context, kind, name);
    if (!config || config.__experimentalNoFetch) return;
    const lockPath = ['entities', 'records', kind, name, key];
    await whileLocked(lockPath, { exclusive: false }, async () => {
      const asked = withKeyField(given, config);
      const query = asked && { ...asked, include: [key] };
      if (query && select.hasEntityRecords(kind, name, query)) return;
      const path = addQueryArgs(recordPath(config.baseURL, key), {
        ...config.baseURLParams,
        ...asked,
      });
      dispatch(receiveEntityRecords(kind, name, await apiFetch({ path }), query));
    });
  };

/** Has `getEntityRecord` fetch the record, of which this is another form. */
export const getRawEntityRecord =
  (...args: readonly [kind: string, name: string, key?: RecordKey]) =>
  ({ resolveSelect }: Context) =>
    resolveSelect.getEntityRecord(...args);

export const getEditedEntityRecord = getRawEntityRecord;

/**
 * Adds fields that were asked for and aren't there, so that the stored record tells that they are
 * missing.
 */
function withAskedFields(record: EntityRecord, query: Query): EntityRecord {
  if (!query._fields) return record;
  const names = toNames(query._fields).map((path) => path.split('.')[0]);
  return { ...Object.fromEntries(names.map((name) => [name, undefined])), ...record };
}

async function fetchRecords(
  { dispatch }: Context,
  config: EntityConfig,
  query: Query,
): Promise<void> {
  const { kind, name, baseURL, baseURLParams } = config;
  const path = addQueryArgs(baseURL, { ...baseURLParams, ...withKeyField(query, config) });
  // Post types and taxonomies come as one record, by their names.
  const answer = Object.values<EntityRecord>(await apiFetch({ path }));
  const records = answer.map((record) => withAskedFields(record, query));
  dispatch(receiveEntityRecords(kind, name, records, query));
  if (query._fields || query.context) return;
  const args = records
    .map((record) => record[keyFieldOf(config)])
    .filter(Boolean)
    .map((key) => [kind, name, key]);
  dispatch({ type: 'START_RESOLUTIONS', selectorName: 'getEntityRecord', args });
  dispatch({ type: 'FINISH_RESOLUTIONS', selectorName: 'getEntityRecord', args });
}

export const getEntityRecords = Object.assign(
  (kind: string, name: string, query: Query = {}) =>
    async (context: Context): Promise<void> => {
      const config = await loadEntityConfig(context, kind, name);
      if (!config || config.__experimentalNoFetch) return;
      const lockPath = ['entities', 'records', kind, name];
      await whileLocked(lockPath, { exclusive: false }, () => fetchRecords(context, config, query));
    },
  { shouldInvalidate: isInvalidated },
);
