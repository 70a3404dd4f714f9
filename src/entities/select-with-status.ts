/*
 * Gives each selector's data together with the state of the fetch behind it. The hook hands the
 * caller's mapping a select function whose selectors are wrapped by toQuerySelectors; a wrapped
 * set is built once for a selectors object and then reused.
 */
import type { DependencyList } from 'react';
import { type Registry, type StoreDescriptor, useSelect } from '@/platform';

export const Status = {
  Idle: 'IDLE',
  Resolving: 'RESOLVING',
  Error: 'ERROR',
  Success: 'SUCCESS',
} as const;
export type Status = (typeof Status)[keyof typeof Status];

/** What a selector gives, and how far the fetch of it has come. */
export interface QueryResult<Data = any> {
  readonly data: Data;
  readonly status: Status;
  readonly isResolving: boolean;
  readonly hasResolved: boolean;
}

export type QuerySelectors = Readonly<Record<string, (...args: any[]) => QueryResult>>;

/**
 * These tell about fetches themselves, so they are left out of the wrapped set and can't be called
 * through it.
 */
export const META_SELECTORS: readonly string[] = [
  'getIsResolving',
  'hasStartedResolution',
  'hasFinishedResolution',
  'isResolving',
  'getCachedResolvers',
];

/**
 * The order matters: a running fetch outweighs everything else. Once finished, any falsy data,
 * such as null, 0 or false, counts as an error, while an empty list is a success.
 */
function statusOf(data: unknown, isResolving: boolean, hasResolved: boolean): Status {
  if (isResolving) return Status.Resolving;
  if (!hasResolved) return Status.Idle;
  return data ? Status.Success : Status.Error;
}

/**
 * Weak keys let a wrapped set go together with its selectors object.
 */
const known = new WeakMap<object, QuerySelectors>();

function toQuerySelectors(selectors: any): QuerySelectors {
  let queries = known.get(selectors);
  if (queries) return queries;
  const names = Object.keys(selectors).filter((name) => !META_SELECTORS.includes(name));
  queries = Object.fromEntries(
    names.map((name) => [
      name,
      (...args: any[]) => {
        const isResolving = Boolean(selectors.getIsResolving(name, args));
        // A running fetch counts as not resolved, so the two flags are never true together.
        const hasResolved = !isResolving && selectors.hasFinishedResolution(name, args);
        const data = selectors[name](...args);
        return { data, isResolving, hasResolved, status: statusOf(data, isResolving, hasResolved) };
      },
    ]),
  );
  known.set(selectors, queries);
  return queries;
}

type SelectQueries = (store: string | StoreDescriptor) => QuerySelectors;

/** A select hook whose selectors also tell about their fetches. */
export const useSelectWithStatus = <Result>(
  mapping: (select: SelectQueries, registry: Registry) => Result,
  deps: DependencyList,
): Result =>
  useSelect(
    (select, registry) => mapping((store) => toQuerySelectors(select(store)), registry),
    deps,
  );
