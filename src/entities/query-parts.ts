import { addQueryArgs } from '@/platform';
import { toNames } from './field-paths';
import type { RecordKey } from './record';

/** Arguments of a REST list: `page`, `per_page`, `context`, `_fields`, `include`, `search` … */
export type Query = Readonly<Record<string, any>>;

export interface QueryParts {
  /** Names the query: all of its arguments but the page, its size and the context. */
  readonly stableKey: string;
  readonly page: number;
  /** -1 stands for all records. */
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
    // Entities named by a text, such as post types, are included by it.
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

/** The identical parts for equal queries, so that results can be kept by them. */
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
