import equal from 'fast-deep-equal';
import { type Action, createSelector } from '@/platform';
import { DEFAULT_ENTITY_KEY } from './entity-config';
import { pickFields } from './field-paths';
import { getQueryParts, type Query, type QueryParts } from './query-parts';
import { type EntityRecord, own, type RecordKey } from './record';

type ByKey<Value> = Readonly<Record<string, Value>>;
type ByContext<Value> = Readonly<Record<string, ByKey<Value>>>;

/** What the site has answered about one entity. */
export interface QueriedData {
  readonly items: ByContext<EntityRecord>;
  /** True once the record has been received with all of its fields. */
  readonly itemIsComplete: ByContext<boolean>;
  /** The keys of each query's records over all pages; absent where no page has been received. */
  readonly queries: ByContext<readonly RecordKey[]>;
}

export const emptyQueriedData: QueriedData = { items: {}, itemIsComplete: {}, queries: {} };

/** Lays one received page over the keys known so far. */
export function getMergedItemIds(
  itemIds: readonly RecordKey[],
  nextItemIds: readonly RecordKey[],
  page: number,
  perPage: number,
): readonly RecordKey[] {
  if (page === 1 && perPage === -1) return nextItemIds;
  // A page behind the end would else leave gaps there, which no other page ever fills.
  if (nextItemIds.length === 0) return itemIds;
  const start = (page - 1) * perPage;
  const merged = Array.from(
    { length: Math.max(itemIds.length, start + nextItemIds.length) },
    (_, index) => itemIds[index],
  );
  merged.splice(start, nextItemIds.length, ...nextItemIds);
  return merged;
}

/** The stored record itself when the received one brings nothing new. */
function mergeRecord(stored: EntityRecord | undefined, received: EntityRecord): EntityRecord {
  if (!stored) return received;
  const changes = Object.entries(received).filter(
    ([field, value]) => !(field in stored) || !equal(stored[field], value),
  );
  return changes.length > 0 ? { ...stored, ...Object.fromEntries(changes) } : stored;
}

function receive(state: QueriedData, action: Action, keyField: string): QueriedData {
  const { context, fields, stableKey, page, perPage } = getQueryParts(action.query ?? {});
  const items = { ...state.items[context] };
  const itemIsComplete = { ...state.itemIsComplete[context] };
  for (const record of action.items as readonly EntityRecord[]) {
    const key = String(record[keyField]);
    items[key] = mergeRecord(own(items, key), record);
    itemIsComplete[key] = own(itemIsComplete, key) || !fields;
  }
  const received = {
    ...state,
    items: { ...state.items, [context]: items },
    itemIsComplete: { ...state.itemIsComplete, [context]: itemIsComplete },
  };
  if (!action.query) return received;
  const queries = state.queries[context];
  const keys = action.items.map((record: EntityRecord) => record[keyField]);
  const merged = getMergedItemIds(own(queries, stableKey) ?? [], keys, page, perPage);
  return {
    ...received,
    queries: { ...state.queries, [context]: { ...queries, [stableKey]: merged } },
  };
}

const mapValues = <From, To>(table: Readonly<Record<string, From>>, map: (value: From) => To) =>
  Object.fromEntries(Object.entries(table).map(([key, value]) => [key, map(value)]));

export function removeRecords(state: QueriedData, keys: readonly RecordKey[]): QueriedData {
  const removed = new Set(keys.map(String));
  const without = <Value>(table: ByKey<Value>) =>
    Object.fromEntries(Object.entries(table).filter(([key]) => !removed.has(key)));
  return {
    items: mapValues(state.items, without),
    itemIsComplete: mapValues(state.itemIsComplete, without),
    queries: mapValues(state.queries, (queries) =>
      mapValues(queries, (ids) => ids.filter((id) => !removed.has(String(id)))),
    ),
  };
}

export function queriedData(
  state: QueriedData = emptyQueriedData,
  action: Action,
  keyField = DEFAULT_ENTITY_KEY,
): QueriedData {
  if (action.type === 'RECEIVE_ITEMS') return receive(state, action, keyField);
  if (action.type === 'REMOVE_ITEMS') return removeRecords(state, action.itemIds);
  return state;
}

const readItems = createSelector(
  (state: QueriedData, parts: QueryParts): readonly EntityRecord[] | null => {
    const { stableKey, page, perPage, include, fields, context } = parts;
    const ids = own(state.queries[context], stableKey);
    if (!ids) return null;
    const start = perPage === -1 ? 0 : (page - 1) * perPage;
    const end = perPage === -1 ? ids.length : start + perPage;
    const records: EntityRecord[] = [];
    for (const id of ids.slice(start, end)) {
      if (include && !include.includes(id)) continue;
      const record = own(state.items[context], id);
      if (!record) return null;
      if (fields) records.push(pickFields(record, fields));
      else if (own(state.itemIsComplete[context], id)) records.push(record);
      else return null;
    }
    return records;
  },
);

/** A query's records, or null when any of them hasn't been received in full. */
export const getQueriedItems = (state: QueriedData, query: Query = {}) =>
  readItems(state, getQueryParts(query));
