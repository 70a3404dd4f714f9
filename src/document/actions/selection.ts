/*
 * Builds the procedures that move the block selection, switch the editor mode and briefly
 * highlight a block. Each one takes its arguments first and gives back a function that reads the
 * store through `select` and changes it through `dispatch`. What a screen reader user couldn't
 * notice otherwise, such as a new mode or the size of a selection, goes to `speak` after the state
 * has changed.
 */
import { __, _n, speak, sprintf } from '@/platform';
import type { EditorMode, InitialPosition } from '../state';
import type { Procedure } from './action';
import { selectBlock, selectionChange, toggleBlockHighlight } from './records';

/**
 * Selects the block before this one. With `allowParent`, the first block of a container hands the
 * selection to the container.
 */
export const selectPreviousBlock =
  (clientId?: string, allowParent = false): Procedure =>
  ({ select, dispatch }) => {
    const previous = select.getPreviousBlockClientId(clientId);
    // `getBlockRootClientId` is asked only when there is no previous block. Without `allowParent`
    // the target is then false, and the selection stays as it is.
    const target = previous ?? (allowParent && select.getBlockRootClientId(clientId));
    if (target) dispatch(selectBlock(target, -1));
  };

export const selectNextBlock =
  (clientId?: string): Procedure =>
  ({ select, dispatch }) => {
    const next = select.getNextBlockClientId(clientId);
    if (next) dispatch(selectBlock(next));
  };

/** Selects siblings from one to the other. */
export const multiSelect =
  (start: string, end: string, initialPosition: InitialPosition = 0): Procedure =>
  ({ select, dispatch }) => {
    // A range runs among siblings only. Ends in different containers change nothing, and nothing
    // is spoken.
    if (select.getBlockRootClientId(start) !== select.getBlockRootClientId(end)) return;
    dispatch({ type: 'MULTI_SELECT', start, end, initialPosition });
    // Counted after the dispatch, so the number spoken is that of the new selection.
    const count = select.getSelectedBlockCount();
    speak(sprintf(_n('%s block selected.', '%s blocks selected.', count), count), 'assertive');
  };

export const hideInsertionPoint =
  (): Procedure =>
  ({ select, dispatch }) => {
    if (select.isBlockInsertionPointVisible()) dispatch({ type: 'HIDE_INSERTION_POINT' });
  };

/** Selects the blocks as a whole in which a selection from text to text lies. */
export const __unstableExpandSelection =
  (): Procedure =>
  ({ select, dispatch }) => {
    // Points without attribute and offset are what makes whole blocks of a text selection.
    dispatch(
      selectionChange({
        start: { clientId: select.getSelectionStart().clientId },
        end: { clientId: select.getSelectionEnd().clientId },
      }),
    );
  };

/** Milliseconds that a flashed block stays highlighted. */
const flashDuration = 150;

/**
 * The promise resolves once the highlight is off again.
 */
export const flashBlock =
  (clientId: string): Procedure<Promise<void>> =>
  async ({ dispatch }) => {
    dispatch(toggleBlockHighlight(clientId, true));
    await new Promise((resolve) => setTimeout(resolve, flashDuration));
    dispatch(toggleBlockHighlight(clientId, false));
  };

export const setBlockMovingClientId =
  (hasBlockMovingClientId: string | null = null): Procedure =>
  ({ dispatch }) => {
    // Null goes to the store as well, but only an id brings the spoken instructions.
    dispatch({ type: 'SET_BLOCK_MOVING_MODE', hasBlockMovingClientId });
    if (hasBlockMovingClientId)
      speak(
        __(
          'Use the Tab key and Arrow keys to choose new block location. Use Left and Right Arrow keys to move between nesting levels. Once location is selected press Enter or Space to move the block.',
        ),
      );
  };

/**
 * Functions, so that each text is translated when it is spoken and not when the module loads.
 */
const modeMessages: Readonly<Record<EditorMode, () => string>> = {
  navigation: () =>
    __(
      'You are currently in navigation mode. Navigate blocks using the Tab key and Arrow keys. Use Left and Right Arrow keys to move between nesting levels. To exit navigation mode and edit the selected block, press Enter.',
    ),
  edit: () => __('You are currently in edit mode. To return to the navigation mode, press Escape.'),
  'zoom-out': () => __('You are currently in zoom-out mode.'),
};

export const __unstableSetEditorMode =
  (mode: EditorMode): Procedure =>
  ({ select, dispatch }) => {
    const selected = select.getBlockSelectionStart();
    // Zooming out moves the selection to the hierarchy root of the selected block, before the mode
    // changes.
    if (mode === 'zoom-out' && selected)
      dispatch(selectBlock(select.getBlockHierarchyRootClientId(selected)));
    dispatch({ type: 'SET_EDITOR_MODE', mode });
    // A mode from untyped code may have no message; it is set in silence.
    const message = modeMessages[mode]?.();
    if (message) speak(message);
  };

export const setNavigationMode = (active = true): Procedure =>
  __unstableSetEditorMode(active ? 'navigation' : 'edit');
