import { isShallowEqualArrays } from '@/platform';
import type { EntityAction } from './action';
import { type Edits, isSameRecord, type RecordRef } from './record';
import { readLists, shareLists } from './shared-list';

/** What a step of the history sets in one record when it is undone or redone. */
export interface UndoLevel extends RecordRef {
  readonly edits: Edits;
}

/** What one step of the history changed in one record. */
interface Change extends RecordRef {
  readonly before: Edits;
  readonly after: Edits;
}

type Step = readonly Change[];

export interface UndoHistory {
  /** Oldest first. */
  readonly steps: readonly Step[];
  /** How many of them have led to the present state. The others were undone. */
  readonly position: number;
  /** The latest edit, while what is typed next in its field belongs to the same step. */
  readonly typed?: Change;
}

const emptyHistory: UndoHistory = { steps: [], position: 0 };

/** What an edit tells the history about itself. */
export interface UndoInformation extends RecordRef {
  /** The values before the edit. */
  readonly edits: Edits;
  /** The values after the edit, those included that it took back to the stored ones. */
  readonly values?: Edits;
  /** Whether it goes on with the last step, where that was typing in the same field. */
  readonly isTyping?: boolean;
}

/** Makes one step of two that follow each other. */
function joinSteps(first: Step, second: Step): Step {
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

/** Takes up an edit that changes the present state and makes no new one. */
function gather(history: UndoHistory, change: Change, typed?: Change): UndoHistory {
  const { position } = history;
  const steps = [...history.steps];
  if (position > 0) steps[position - 1] = joinSteps(steps[position - 1], [change]);
  // A redo still has to lead to the same values as before.
  if (position < steps.length) {
    const reverse = { ...change, before: change.after, after: change.before };
    steps[position] = joinSteps([reverse], steps[position]);
  }
  return { steps, position, typed };
}

/**
 * The values that tell whether an edit changes anything. Functions don't: they stand for what is
 * computed later.
 */
const comparable = (edits: Edits) =>
  Object.values(edits).filter((value) => typeof value !== 'function');

function addStep(history: UndoHistory, change: Change, typed?: Change): UndoHistory {
  const { position } = history;
  // What was undone can still be redone when nothing is new.
  if (isShallowEqualArrays(comparable(change.before), comparable(change.after))) return history;
  const steps = history.steps.slice(0, position);
  if (position > 0) steps[position - 1] = shareStep(steps[position - 1]);
  steps.push([{ ...change, before: shareLists(change.before) }]);
  return { steps, position: position + 1, typed };
}

const isSameField = (typed: Change | undefined, change: Change): boolean =>
  typed !== undefined &&
  isSameRecord(typed, change) &&
  isShallowEqualArrays(Object.keys(typed.after), Object.keys(change.after));

/** A step in a form in which it can be kept for long: it is no longer the newest. */
function shareStep(step: Step): Step {
  return step.map((change) => {
    const before = shareLists(change.before);
    return { ...change, before, after: shareLists(change.after, before) };
  });
}

export function undoHistory(
  history: UndoHistory = emptyHistory,
  action: EntityAction,
): UndoHistory {
  const { steps, position } = history;
  switch (action.type) {
    case 'CREATE_UNDO_LEVEL':
      return history.typed ? { steps, position } : history;
    case 'EDIT_ENTITY_RECORD': {
      const { edits, transientEdits, meta } = action;
      if (meta.isUndo) return { steps, position: position - 1 };
      if (meta.isRedo) return { steps, position: position + 1 };
      if (!meta.undo) return history;
      const { kind, name, recordId, edits: before, values = edits, isTyping } = meta.undo;
      const change = { kind, name, recordId, before, after: values };
      const isTransient = Object.keys(edits).every((field) => transientEdits?.[field]);
      if (isTransient) return gather(history, change);
      const typed = isTyping ? change : undefined;
      return isTyping && isSameField(history.typed, change)
        ? gather(history, change, typed)
        : addStep(history, change, typed);
    }
    default:
      return history;
  }
}

const read = (step: Step = [], side: 'before' | 'after'): readonly UndoLevel[] =>
  step.map(({ kind, name, recordId, [side]: edits }) => ({
    kind,
    name,
    recordId,
    edits: readLists(edits),
  }));

/** The edits that take the records one step back, or one step on. */
export const getUndoChanges = ({ steps, position }: UndoHistory) =>
  read(steps[position - 1], 'before');
export const getRedoChanges = ({ steps, position }: UndoHistory) => read(steps[position], 'after');
