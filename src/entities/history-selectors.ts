import type { State } from './state';
import type { UndoLevel } from './undo-history';

export const getUndoEdit = ({ undo }: State): UndoLevel | undefined =>
  undo[undo.length - 2 + undo.offset];

export const getRedoEdit = ({ undo }: State): UndoLevel | undefined =>
  undo[undo.length + undo.offset];

export const hasUndo = (state: State): boolean => getUndoEdit(state) !== undefined;
export const hasRedo = (state: State): boolean => getRedoEdit(state) !== undefined;

/** Another list object after every edit, undo and redo; the same one in between. */
export const getReferenceByDistinctEdits = ({ undo }: State): readonly never[] => undo.reference;
