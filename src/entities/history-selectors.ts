/*
 * Finds the steps to undo and redo by counting from the end of the undo list, shifted by its
 * offset.
 */
import type { State } from './state';
import { readLevel, type UndoLevel } from './undo-history';

/**
 * Of three levels at offset 0, -2 gives index 1 and 0 gives index 3, past the end; at offset -1
 * they are 0 and 2.
 */
const levelAt = ({ undo }: State, index: number): UndoLevel | undefined =>
  undo[undo.length + undo.offset + index];

const read = (level: UndoLevel | undefined) => level && readLevel(level);

export const getUndoEdit = (state: State) => read(levelAt(state, -2));
export const getRedoEdit = (state: State) => read(levelAt(state, 0));

export const hasUndo = (state: State): boolean => levelAt(state, -2) !== undefined;
export const hasRedo = (state: State): boolean => levelAt(state, 0) !== undefined;

/** Another list object after every edit, undo and redo; the same one in between. */
export const getReferenceByDistinctEdits = ({ undo }: State): readonly never[] => undo.reference;
