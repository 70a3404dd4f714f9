import { isShallowEqualArrays } from '@/platform';
import type { EntityAction } from './action';
import { type Edits, isSameRecord, type RecordRef } from './record';
import { readLists, shareLists } from './shared-list';

/** Values that fields of one record had at one point of the history. */
export interface UndoLevel extends RecordRef {
  readonly edits: Edits;
}

/** What one step of the history changed in one record. */
export interface Change extends RecordRef {
  readonly before: Edits;
  readonly after: Edits;
}

/** What an edit tells the history about itself. */
export interface UndoInformation extends RecordRef {
  /** The values before the edit. */
  readonly edits: Edits;
  /** The values after the edit, those included that it took back to the stored ones. */
  readonly values?: Edits;
  /** Whether it goes on with the last step, where that was typing in the same field. */
  readonly isTyping?: boolean;
}

interface Members {
  /** How far the present state is from the newest level: 0, and one less for every undo. */
  readonly offset: number;
  /** Transient edits since the last level was written. They belong to `flattenedRecord`. */
  readonly flattenedUndo?: Edits;
  readonly flattenedRecord?: RecordRef;
  /** The latest edit, while what is typed next in its field belongs to the same step. */
  readonly typed?: Change;
  /**
   * What leads to each position from the one before it, in full. A level holds one record's fields
   * alone, and an edit replaces the newest level by the values before the edit, so stepping along
   * the levels would lose what they leave out.
   */
  readonly steps: readonly (readonly Change[])[];
  /** A list object that is replaced with every edit, undo and redo. */
  readonly reference: readonly never[];
}

/** The levels of the history, oldest first. */
export type UndoHistory = readonly UndoLevel[] & Members;

const emptyHistory: UndoHistory = Object.assign([], {
  offset: 0,
  steps: [[]],
  reference: [],
});

const positionOf = (history: UndoHistory) => Math.max(history.length - 1, 0) + history.offset;

function next(
  history: UndoHistory,
  levels: readonly UndoLevel[],
  members: Partial<Members>,
): UndoHistory {
  const { offset = history.offset, steps = history.steps, ...flattened } = members;
  const isUnmoved =
    offset === history.offset &&
    levels.length === history.length &&
    flattened.flattenedUndo === history.flattenedUndo;
  const reference = isUnmoved ? history.reference : [];
  return Object.assign([...levels], { offset, steps, reference, ...flattened });
}

/** Makes one step of two that follow each other. */
function joinSteps(first: readonly Change[], second: readonly Change[]): readonly Change[] {
  const joined = [...first];
  for (const change of second) {
    const index = joined.findIndex((other) => isSameRecord(other, change));
    if (index < 0) joined.push(change);
    else
      joined[index] = {
        ...joined[index],
        before: { ...change.before, ...joined[index].before },
        after: { ...joined[index].after, ...change.after },
      };
  }
  return joined;
}

/** The levels with the gathered transient edits in the one that holds the present state. */
function foldedLevels(history: UndoHistory): readonly UndoLevel[] {
  const { flattenedUndo, flattenedRecord } = history;
  if (!flattenedUndo || !flattenedRecord) return history;
  if (history.length === 0) return [{ ...flattenedRecord, edits: flattenedUndo }];
  const position = positionOf(history);
  return history.map((level, index) =>
    index === position && isSameRecord(level, flattenedRecord)
      ? { ...level, edits: { ...level.edits, ...flattenedUndo } }
      : level,
  );
}

/** Takes up an edit that changes the present state and makes no new one. */
function gather(history: UndoHistory, change: Change, typed?: Change): UndoHistory {
  const { kind, name, recordId, before, after } = change;
  const position = positionOf(history);
  const steps = [...history.steps];
  if (position > 0) steps[position] = joinSteps(steps[position], [change]);
  // A redo still has to lead to the same values as before.
  if (steps[position + 1])
    steps[position + 1] = joinSteps(
      [{ ...change, before: after, after: before }],
      steps[position + 1],
    );
  const { flattenedRecord } = history;
  const isSame = flattenedRecord && isSameRecord(flattenedRecord, change);
  return next(history, history, {
    steps,
    flattenedUndo: { ...(isSame && history.flattenedUndo), ...after },
    flattenedRecord: { kind, name, recordId },
    typed,
  });
}

/**
 * The values that tell whether an edit changes anything. Functions don't: they stand for what is
 * computed later.
 */
const comparable = (edits: Edits) =>
  Object.values(edits).filter((value) => typeof value !== 'function');

function addStep(history: UndoHistory, change: Change, edits: Edits, typed?: Change): UndoHistory {
  const { kind, name, recordId, before, after } = change;
  const isUnchanged = isShallowEqualArrays(comparable(before), comparable(after));
  // Nothing is new, so what was undone can still be redone.
  if (isUnchanged && history.offset < 0) return history;
  const position = positionOf(history);
  const { flattenedRecord } = history;
  const gathered =
    flattenedRecord && isSameRecord(flattenedRecord, change) ? history.flattenedUndo : undefined;
  const steps = [
    ...history.steps.slice(0, position),
    shareStep(history.steps[position]),
    [{ ...change, before: shareLists(before) }],
  ];
  const levels = [
    ...history.slice(0, position),
    { kind, name, recordId, edits: shareLists({ ...gathered, ...before }) },
  ];
  if (isUnchanged) return next(history, levels, {});
  levels.push({ kind, name, recordId, edits });
  return next(history, levels, { offset: 0, steps, typed });
}

const isSameField = (typed: Change | undefined, change: Change): boolean =>
  typed !== undefined &&
  isSameRecord(typed, change) &&
  isShallowEqualArrays(Object.keys(typed.after), Object.keys(change.after));

/** A step in a form in which it can be kept for long: it is no longer the newest. */
function shareStep(step: readonly Change[]): readonly Change[] {
  return step.map((change) => {
    const before = shareLists(change.before);
    return { ...change, before, after: shareLists(change.after, before) };
  });
}

const move = (history: UndoHistory, by: number) =>
  next(history, foldedLevels(history), { offset: history.offset + by });

export function undoHistory(
  history: UndoHistory = emptyHistory,
  action: EntityAction,
): UndoHistory {
  switch (action.type) {
    case 'CREATE_UNDO_LEVEL':
      return history.flattenedUndo || history.typed
        ? next(history, foldedLevels(history), {})
        : history;
    case 'EDIT_ENTITY_RECORD': {
      const { edits, transientEdits, meta } = action;
      if (meta.isUndo) return move(history, -1);
      if (meta.isRedo) return move(history, 1);
      if (!meta.undo) return history;
      const { kind, name, recordId, edits: before, values = edits, isTyping } = meta.undo;
      const change = { kind, name, recordId, before, after: values };
      const isTransient = Object.keys(edits).every((field) => transientEdits?.[field]);
      if (isTransient) return gather(history, change);
      const typed = isTyping ? change : undefined;
      return isTyping && isSameField(history.typed, change)
        ? gather(history, change, typed)
        : addStep(history, change, edits, typed);
    }
    default:
      return history;
  }
}

/** A level as it was written, from the form in which it is kept. */
export const readLevel = (level: UndoLevel): UndoLevel => ({
  ...level,
  edits: readLists(level.edits),
});

const valuesOf = (step: readonly Change[] = [], side: 'before' | 'after'): readonly UndoLevel[] =>
  step.map(({ kind, name, recordId, [side]: edits }) => readLevel({ kind, name, recordId, edits }));

/** The edits that take the records one step back, or one step on. */
export const getUndoChanges = (history: UndoHistory) =>
  valuesOf(history.steps[positionOf(history)], 'before');
export const getRedoChanges = (history: UndoHistory) =>
  valuesOf(history.steps[positionOf(history) + 1], 'after');
