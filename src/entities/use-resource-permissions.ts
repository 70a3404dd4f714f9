import type { RecordKey } from './record';
import { type QueryResult, Status, useSelectWithStatus } from './select-with-status';
import { store } from './store';

interface Progress {
  readonly status: Status;
  readonly isResolving: boolean;
  readonly hasResolved: boolean;
}

function joinProgress(queries: readonly QueryResult[]): Progress {
  const isResolving = queries.some((query) => query.isResolving);
  const hasResolved = queries.every((query) => query.hasResolved);
  const settled = hasResolved ? Status.Success : Status.Idle;
  return { status: isResolving ? Status.Resolving : settled, isResolving, hasResolved };
}

/** What the user may do with a resource, or with one record of it. */
export function useResourcePermissions(resource: string, id?: RecordKey) {
  return useSelectWithStatus(
    (select) => {
      const { canUser } = select(store);
      const create = canUser('create', resource);
      if (!id) {
        const read = canUser('read', resource);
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
