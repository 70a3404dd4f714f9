// How the post editor's store gathered edits into steps of undo when it kept the history.

import type { ActionsOf } from '@/platform';

type Action = ActionsOf<{
  EDIT_POST: { readonly edits: object };
  RESET_EDITOR_BLOCKS: { readonly shouldCreateUndoLevel?: boolean };
}>;

export function hasSameKeys(a: object, b: object): boolean {
  const keys = Object.keys(a);
  return keys.length === Object.keys(b).length && keys.every((key) => Object.hasOwn(b, key));
}

/** Whether an edit goes on with the fields that the one before it changed. */
export const isUpdatingSamePostProperty = (action: Action, previous?: Action): boolean =>
  action.type === 'EDIT_POST' &&
  previous?.type === 'EDIT_POST' &&
  hasSameKeys(action.edits, previous.edits);

/** Whether an action belongs to the same step as the one before it. */
export function shouldOverwriteState(action: Action, previous?: Action): boolean {
  if (action.type === 'RESET_EDITOR_BLOCKS') return !action.shouldCreateUndoLevel;
  return isUpdatingSamePostProperty(action, previous);
}
