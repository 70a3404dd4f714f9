/*
 * Offers React hooks that read records, lists and permissions together with the progress of their
 * fetches. The selectors of a store are wrapped so that each call returns data, flags and a status
 * in one object, and `useSelectWithStatus` hands the wrapped ones to the hooks. The hook for a
 * single record adds its edited form and the means to edit and save it.
 */
import { type DependencyList, useMemo } from 'react';
import {
  addQueryArgs,
  type BoundSelectors,
  type Registry,
  type StoreDescriptor,
  useDispatch,
  useSelect,
} from '@/platform';
import type { Query } from './queried-data';
import type { Edits, EntityRecord, RecordKey } from './record';
import type { SaveOptions } from './save-actions';
import { coreStore } from './store';

const Status = {
  Idle: 'IDLE',
  Resolving: 'RESOLVING',
  Error: 'ERROR',
  Success: 'SUCCESS',
} as const;
type Status = (typeof Status)[keyof typeof Status];

/** What a selector gives, and how far the fetch of it has come. */
interface QueryResult<Data = unknown> {
  readonly data: Data;
  readonly status: Status;
  readonly isResolving: boolean;
  readonly hasResolved: boolean;
}

/**
 * Keeps the arguments of each selector and wraps only its result.
 */
type QuerySelectors<Selectors> = {
  readonly [Name in keyof Selectors]: Selectors[Name] extends (...args: infer Args) => infer Data
    ? (...args: Args) => QueryResult<Data>
    : never;
};

/**
 * Left unwrapped, as they tell about fetches and have none of their own to tell about.
 */
const META_SELECTORS: readonly string[] = [
  'getIsResolving',
  'hasStartedResolution',
  'hasFinishedResolution',
  'isResolving',
  'getCachedResolvers',
];

/**
 * A running fetch comes first, so fetching again shows as RESOLVING even while older data is
 * there. Once it is done, falsy data counts as failure: null gives ERROR, an empty list SUCCESS.
 */
function statusOf(data: unknown, isResolving: boolean, hasResolved: boolean): Status {
  if (isResolving) return Status.Resolving;
  if (!hasResolved) return Status.Idle;
  return data ? Status.Success : Status.Error;
}

type AnySelectors = Readonly<Record<string, (...args: readonly any[]) => any>>;

/**
 * One wrapped set for each selectors object. The weak keys let a set go together with the
 * selectors it was made from.
 */
const known = new WeakMap<AnySelectors, AnySelectors>();

function toQuerySelectors(selectors: AnySelectors): AnySelectors {
  let queries = known.get(selectors);
  if (queries) return queries;
  const names = Object.keys(selectors).filter((name) => !META_SELECTORS.includes(name));
  queries = Object.fromEntries(
    names.map((name) => [
      name,
      (...args: readonly unknown[]) => {
        // The flags are read before the selector is called, since that call may start the fetch. A
        // first reading therefore gives IDLE.
        const isResolving = Boolean(selectors.getIsResolving(name, args));
        const hasResolved = !isResolving && selectors.hasFinishedResolution(name, args);
        const data = selectors[name](...args);
        return { data, isResolving, hasResolved, status: statusOf(data, isResolving, hasResolved) };
      },
    ]),
  );
  known.set(selectors, queries);
  return queries;
}

type SelectQueries = <Selectors>(
  store: StoreDescriptor<any, any, Selectors>,
) => QuerySelectors<BoundSelectors<Selectors>>;

/** A select hook whose selectors also tell about their fetches. */
const useSelectWithStatus = <Result>(
  mapping: (select: SelectQueries, registry: Registry) => Result,
  deps: DependencyList,
): Result =>
  useSelect(
    (select, registry) =>
      mapping((store) => toQuerySelectors(select(store) as AnySelectors) as any, registry),
    deps,
  );

interface ReadOptions {
  /** Whether the record is read and fetched; true when absent. */
  readonly enabled?: boolean;
}

type Progress = Omit<QueryResult, 'data'>;

/**
 * With reading switched off, the flags and the status are undefined rather than false.
 */
const notRead: Partial<QueryResult<undefined>> = {};

export function useEntityRecord(
  kind: string,
  name: string,
  recordId: RecordKey,
  { enabled = true }: ReadOptions = {},
) {
  const { editEntityRecord, saveEditedEntityRecord } = useDispatch(coreStore);
  // Both functions stay the same while the record does, so callers can name them as dependencies.
  const mutations = useMemo(
    () => ({
      edit: (record: Edits) => editEntityRecord(kind, name, recordId, record),
      // A failed save throws unless the caller's own options say otherwise, as they are spread
      // last.
      save: (options?: SaveOptions) =>
        saveEditedEntityRecord(kind, name, recordId, { throwOnError: true, ...options }),
    }),
    [editEntityRecord, saveEditedEntityRecord, kind, name, recordId],
  );
  // `hasEdits` is told even when reading is switched off; only `editedRecord` is then left out.
  const edited = useSelect(
    (select) => {
      const { getEditedEntityRecord, hasEditsForEntityRecord } = select(coreStore);
      return {
        editedRecord: enabled ? getEditedEntityRecord(kind, name, recordId) : undefined,
        hasEdits: hasEditsForEntityRecord(kind, name, recordId),
      };
    },
    [kind, name, recordId, enabled],
  );
  const { data: record, ...progress } = useSelectWithStatus(
    (query) => (enabled ? query(coreStore).getEntityRecord(kind, name, recordId) : notRead),
    [kind, name, recordId, enabled],
  );
  return { record, ...edited, ...progress, ...mutations };
}

/**
 * Shared, so that a disabled hook gives the same list at each rendering.
 */
const noRecords: readonly EntityRecord[] = [];

export function useEntityRecords(
  kind: string,
  name: string,
  query: Query = {},
  { enabled = true }: ReadOptions = {},
) {
  // Callers write the query out at every drawing, so equal arguments have to count as the same
  // query.
  const queryText = addQueryArgs('', query);
  // When disabled, `records` is an empty list, whereas an enabled read may give null until the
  // list has come.
  const { data: records, ...progress } = useSelectWithStatus(
    (select) =>
      enabled
        ? select(coreStore).getEntityRecords(kind, name, query)
        : { ...notRead, data: noRecords },
    [kind, name, queryText, enabled],
  );
  return { records, ...progress };
}

/**
 * One running query makes the whole RESOLVING, and all have to be done before it counts as
 * resolved; one done and one not begun give IDLE. The data isn't looked at, so a permission
 * answered with false is a SUCCESS here, where `statusOf` would say ERROR.
 */
function joinProgress(queries: readonly QueryResult[]): Progress {
  const isResolving = queries.some((query) => query.isResolving);
  const hasResolved = queries.every((query) => query.hasResolved);
  const settled = hasResolved ? Status.Success : Status.Idle;
  return { status: isResolving ? Status.Resolving : settled, isResolving, hasResolved };
}

/** What the person may do with a resource, or with one record of it. */
export function useResourcePermissions(resource: string, id?: RecordKey) {
  return useSelectWithStatus(
    (select) => {
      const { canUser } = select(coreStore);
      // Asked without the id in both cases, since creating concerns the resource as a whole.
      const create = canUser('create', resource);
      if (!id) {
        const read = canUser('read', resource);
        // Here each permission shows as soon as its own answer is there, and is false until then.
        return {
          ...joinProgress([create, read]),
          canCreate: create.hasResolved && create.data,
          canRead: read.hasResolved && read.data,
        };
      }
      const read = canUser('read', resource, id);
      const update = canUser('update', resource, id);
      const remove = canUser('delete', resource, id);
      const progress = joinProgress([create, read, update, remove]);
      // With an id, all four stay false until the last answer has come, so they change together.
      return {
        ...progress,
        canRead: progress.hasResolved && read.data,
        canCreate: progress.hasResolved && create.data,
        canUpdate: progress.hasResolved && update.data,
        canDelete: progress.hasResolved && remove.data,
      };
    },
    [resource, id],
  );
}
