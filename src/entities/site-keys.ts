import { addQueryArgs } from '@/platform';
import type { Query } from './query-parts';
import type { RecordKey } from './record';

/** Both the path that is asked for a site's authors and the key of the answer. */
export const authorsPath = (query: Query = {}): string =>
  addQueryArgs('/qz/v2/users/?who=authors&per_page=100', query);

/** What a permission is kept under; without an id it is that of the whole resource. */
export const permissionKey = (action: string, resource?: string, id?: RecordKey): string =>
  [action, resource, id].filter(Boolean).join('/');
