import equal from 'fast-deep-equal';
import { addQueryArgs, createSelector } from '@/platform';
import type { ActionOf, EntityAction } from './action';
import { DEFAULT_ENTITY_KEY } from './entity-config';
import { type EntityRecord, own, pickFields, type RecordKey, toNames } from './record';

/** Arguments of a REST list: `page`, `per_page`, `context`, `_fields`, `include`, `search` … */
export type Query = Readonly<Record<string, any>>;

export interface QueryParts {
  /** A key for the query: all of its arguments but the page, its size and the context. */
  readonly stableKey: string;
  readonly page: number;
  /** Records on a page; -1 stands for all records. */
  readonly perPage: number;
  readonly fields: readonly string[] | null;
  readonly include: readonly RecordKey[] | null;
  readonly context: string;
}

function normalize(query: Query): QueryParts {
  const { page = 1, per_page = 10, context = 'default', ...others } = query;
  const named: Record<string, any> = others;
  let fields: QueryParts['fields'] = null;
  let include: QueryParts['include'] = null;
  if ('_fields' in named) {
    fields = toNames(named._fields);
    named._fields = fields.join();
  }
  if ('include' in named) {
    const keys = toNames(typeof named.include === 'number' ? `${named.include}` : named.include);
    // Entities that are named by a text, such as post types, are included by that name.
    include = keys.map((key) => (Number.isNaN(Number(key)) ? key : Number(key)));
    named.include = include.join();
  }
  const sorted = Object.keys(named)
    .sort()
    .map((name) => [name, named[name]]);
  const stableKey = addQueryArgs('', Object.fromEntries(sorted)).slice(1);
  return { stableKey, page: Number(page), perPage: Number(per_page), fields, include, context };
}

const known = new WeakMap<Query, QueryParts>();
const byText = new Map<string, QueryParts>();

/**
 * The parts of a query. Equal queries get the identical parts, so that results can be kept by them.
 */
export function getQueryParts(query: Query): QueryParts {
  let parts = known.get(query);
  if (parts) return parts;
  const fresh = normalize(query);
  const text = [fresh.context, fresh.page, fresh.perPage, fresh.stableKey].join(' ');
  parts = byText.get(text) ?? fresh;
  byText.set(text, parts);
  known.set(query, parts);
  return parts;
}

/** The path that is asked for a site's authors. The answer is kept under it, too. */
export const authorsPath = (query: Query = {}): string =>
  addQueryArgs('/qz/v2/users/?who=authors&per_page=100', query);

type ByKey<Value> = Readonly<Record<string, Value>>;
type ByContext<Value> = Readonly<Record<string, ByKey<Value>>>;

/** What the site has answered about one entity. */
export interface QueriedData {
  readonly items: ByContext<EntityRecord>;
  /** Whether a record has been received with all of its fields. */
  readonly itemIsComplete: ByContext<boolean>;
  /** The keys of each query's records over all pages; absent where no page has been received. */
  readonly queries: ByContext<readonly RecordKey[]>;
}

export const emptyQueriedData: QueriedData = { items: {}, itemIsComplete: {}, queries: {} };

/** Puts one received page over the keys known so far. */
export function getMergedItemIds(
  itemIds: readonly RecordKey[],
  nextItemIds: readonly RecordKey[],
  page: number,
  perPage: number,
): readonly RecordKey[] {
  if (page === 1 && perPage === -1) return nextItemIds;
  // An empty page behind the end would leave gaps there, which no other page ever fills.
  if (nextItemIds.length === 0) return itemIds;
  const start = (page - 1) * perPage;
  const merged = Array.from(
    { length: Math.max(itemIds.length, start + nextItemIds.length) },
    (_, index) => itemIds[index],
  );
  merged.splice(start, nextItemIds.length, ...nextItemIds);
  return merged;
}

/**
 * The record as it is stored from now on: the identical one when the received one brings nothing
 * new.
 */
function mergeRecord(stored: EntityRecord | undefined, received: EntityRecord): EntityRecord {
  if (!stored) return received;
  const changes = Object.entries(received).filter(
    ([field, value]) => !(field in stored) || !equal(stored[field], value),
  );
  return changes.length > 0 ? { ...stored, ...Object.fromEntries(changes) } : stored;
}

function receive(
  state: QueriedData,
  action: ActionOf<'RECEIVE_ITEMS'>,
  keyField: string,
): QueriedData {
  const { context, fields, stableKey, page, perPage } = getQueryParts(action.query ?? {});
  const items = { ...state.items[context] };
  const itemIsComplete = { ...state.itemIsComplete[context] };
  for (const record of action.items) {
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
  const keys = action.items.map((record) => record[keyField]);
  const merged = getMergedItemIds(own(queries, stableKey) ?? [], keys, page, perPage);
  return {
    ...received,
    queries: { ...state.queries, [context]: { ...queries, [stableKey]: merged } },
  };
}

const mapValues = <From, To>(table: Readonly<Record<string, From>>, map: (value: From) => To) =>
  Object.fromEntries(Object.entries(table).map(([key, value]) => [key, map(value)]));

function removeRecords(state: QueriedData, keys: readonly RecordKey[]): QueriedData {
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
  action: EntityAction,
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
