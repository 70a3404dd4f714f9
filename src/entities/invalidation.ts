import type { Action } from '@/platform';

/** Whether an action asks for an entity's lists to be fetched again. */
export const isInvalidated = (action: Action, kind: string, name: string): boolean =>
  (action.type === 'RECEIVE_ITEMS' || action.type === 'REMOVE_ITEMS') &&
  action.invalidateCache &&
  action.kind === kind &&
  action.name === name;
