import type { Action } from '@/platform';

/** An edit of some members of these leaves the others. */
export const EDIT_MERGE_PROPERTIES: ReadonlySet<string> = new Set(['meta']);

/** What an automatic save carries. */
export const AUTOSAVE_PROPERTIES: readonly string[] = ['title', 'excerpt', 'content'];

/** The text that is edited, of a field that also has a rendered one. */
export const getPostRawValue = (value: any): any =>
  value && typeof value === 'object' && 'raw' in value ? value.raw : value;

export const isPublishedStatus = (status: unknown): boolean =>
  status === 'publish' || status === 'private' || status === 'future';

export const hasSameKeys = (a: object, b: object): boolean => {
  const keys = Object.keys(a);
  return keys.length === Object.keys(b).length && keys.every((key) => Object.hasOwn(b, key));
};

/** Whether an edit goes on with the fields that the one before it changed. */
export const isUpdatingSamePostProperty = (action: Action, previous?: Action): boolean =>
  action.type === 'EDIT_POST' && hasSameKeys(action.edits, previous?.edits ?? {});

/** Whether an action belongs to the same undo step as the one before it. */
export function shouldOverwriteState(action: Action, previous?: Action): boolean {
  if (action.type === 'RESET_EDITOR_BLOCKS') return !action.shouldCreateUndoLevel;
  return action.type === previous?.type && isUpdatingSamePostProperty(action, previous);
}
