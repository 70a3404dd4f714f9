import equal from 'fast-deep-equal';
import type { Context, EntityAction } from './action';
import type { Edits, RecordKey } from './record';
import type { UndoLevel } from './undo-history';

export interface EditOptions {
  /** Whether the edit is kept out of the undo history. */
  readonly undoIgnore?: boolean;
  /**
   * Whether it is a letter in a text. All that is typed there is one step, until something else is
   * edited or `__unstableCreateUndoLevel` ends it.
   */
  readonly isTyping?: boolean;
}

export const editEntityRecord =
  (kind: string, name: string, recordId: RecordKey, given: Edits, options: EditOptions = {}) =>
  ({ select, dispatch }: Context): void => {
    const config = select.getEntityConfig(kind, name);
    if (!config)
      throw new Error(`The entity being edited (${kind}, ${name}) does not have a loaded config.`);
    const { transientEdits = {}, mergedEdits = {} } = config;
    const stored = select.peekRecord(kind, name, recordId) ?? {};
    const edited = select.peekEditedRecord(kind, name, recordId);
    // A save is changing what the site holds, so a value that equals the stored one may still be an
    // edit.
    const isChanging = select.isSavingEntityRecord(kind, name, recordId);
    const before: Record<string, unknown> = {};
    const values: Record<string, unknown> = {};
    const edits: Record<string, unknown> = {};
    for (const [field, value] of Object.entries(given)) {
      before[field] = edited[field];
      values[field] = mergedEdits[field] ? { ...edited[field], ...value } : value;
      // Transient fields hold whole trees of blocks, which are the same only when identical.
      const isStored = transientEdits[field]
        ? values[field] === stored[field]
        : equal(values[field], stored[field]);
      edits[field] = isStored && !isChanging ? undefined : values[field];
    }
    const { undoIgnore, isTyping } = options;
    const undo = { kind, name, recordId, edits: before, values, transientEdits, isTyping };
    dispatch({
      type: 'EDIT_ENTITY_RECORD',
      kind,
      name,
      recordId,
      edits,
      transientEdits,
      meta: { undo: undoIgnore ? false : undo },
    });
  };

/**
 * Applies one step of the history: usually one record's edits, several when they were made
 * together.
 */
function applyStep(
  { dispatch, registry }: Context,
  changes: readonly UndoLevel[],
  direction: { readonly isUndo: true } | { readonly isRedo: true },
): void {
  registry.batch(() => {
    for (const [index, change] of changes.entries())
      dispatch({
        type: 'EDIT_ENTITY_RECORD',
        ...change,
        meta: index === 0 ? direction : { undo: false },
      });
  });
}

export const undo =
  () =>
  (context: Context): void => {
    if (context.select.hasUndo())
      applyStep(context, context.select.getUndoChanges(), { isUndo: true });
  };

export const redo =
  () =>
  (context: Context): void => {
    if (context.select.hasRedo())
      applyStep(context, context.select.getRedoChanges(), { isRedo: true });
  };

/** Ends a run of transient edits: they become part of the newest undo level. */
export const __unstableCreateUndoLevel = (): EntityAction => ({ type: 'CREATE_UNDO_LEVEL' });

/**
 * Gets ready for another post, which may be one of another site: drops every edit that wasn't saved,
 * the undo history and all that the site has told, also what it is still to answer. The site isn't
 * asked for the record of the post, since the host hands it over.
 */
export const startEditingSession =
  (kind: string, name: string, recordId: RecordKey) =>
  ({ dispatch }: Context): void => {
    dispatch({ type: 'START_EDITING_SESSION' });
    dispatch.invalidateResolutionForStore();
    dispatch.finishResolution('getEntityRecord', [kind, name, recordId]);
  };
