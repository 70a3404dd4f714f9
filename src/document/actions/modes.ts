/*
 * Procedures for the editor's modes and for short-lived states such as a flashed block or an
 * automatic change. They dispatch records and, where the person needs guidance, speak a translated
 * message. Two of them dispatch again later: a flash ends after a timer, and an automatic change
 * becomes final when the browser is idle.
 */
import { __, speak } from '@/platform';
import type { EditorMode } from '../state';
import type { Procedure } from './procedure';
import { selectBlock, toggleBlockHighlight } from './records';

/** How long a flashed block stays highlighted, in milliseconds. */
const flashDuration = 150;

export const flashBlock =
  (clientId: string): Procedure<Promise<void>> =>
  async ({ dispatch }) => {
    // The highlight goes on at once, and the promise settles only after it has been taken off
    // again.
    dispatch(toggleBlockHighlight(clientId, true));
    await new Promise((resolve) => setTimeout(resolve, flashDuration));
    dispatch(toggleBlockHighlight(clientId, false));
  };

export const setBlockMovingClientId =
  (hasBlockMovingClientId: string | null = null): Procedure =>
  ({ dispatch }) => {
    dispatch({ type: 'SET_BLOCK_MOVING_MODE', hasBlockMovingClientId });
    // Ending the moving mode with `null` is silent; only its start is announced.
    if (hasBlockMovingClientId)
      speak(
        __(
          'Use the Tab key and Arrow keys to choose new block location. Use Left and Right Arrow keys to move between nesting levels. Once location is selected press Enter or Space to move the block.',
        ),
      );
  };

/**
 * Functions rather than strings, so each text is translated when it is spoken and not when the
 * module loads.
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
    // Zooming out moves the selection from a nested block to the one
    // `getBlockHierarchyRootClientId` gives for it, before the mode changes.
    if (mode === 'zoom-out' && selected)
      dispatch(selectBlock(select.getBlockHierarchyRootClientId(selected)));
    dispatch({ type: 'SET_EDITOR_MODE', mode });
    // A mode without an entry is still set, but nothing is spoken.
    const message = modeMessages[mode]?.();
    if (message) speak(message);
  };

export const setNavigationMode = (active = true): Procedure =>
  __unstableSetEditorMode(active ? 'navigation' : 'edit');

/**
 * `typeof` doesn't throw for an undeclared global, so browsers without `requestIdleCallback` get a
 * 100 ms timer instead.
 */
const whenIdle: (run: () => void) => void =
  typeof requestIdleCallback === 'function'
    ? (run) => requestIdleCallback(run)
    : (run) => setTimeout(run, 100);

/** Says that the editor itself made the last change: a backspace right after it takes it back. */
export const __unstableMarkAutomaticChange =
  (): Procedure =>
  ({ dispatch }) => {
    dispatch({ type: 'MARK_AUTOMATIC_CHANGE' });
    whenIdle(() => dispatch({ type: 'MARK_AUTOMATIC_CHANGE_FINAL' }));
  };
