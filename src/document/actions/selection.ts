import { _n, speak, sprintf } from '@/platform';
import type { InitialPosition } from '../state';
import type { Procedure } from './procedure';
import { selectBlock, selectionChange } from './records';

/** With `allowParent`, a first block hands the selection to its container. */
export const selectPreviousBlock =
  (clientId?: string, allowParent = false): Procedure =>
  ({ select, dispatch }) => {
    const previous = select.getPreviousBlockClientId(clientId);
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
    if (select.getBlockRootClientId(start) !== select.getBlockRootClientId(end)) return;
    dispatch({ type: 'MULTI_SELECT', start, end, initialPosition });
    const count = select.getSelectedBlockCount();
    speak(sprintf(_n('%s block selected.', '%s blocks selected.', count), count), 'assertive');
  };

export const hideInsertionPoint =
  (): Procedure =>
  ({ select, dispatch }) => {
    if (select.isBlockInsertionPointVisible()) dispatch({ type: 'HIDE_INSERTION_POINT' });
  };

/** The same blocks stay selected, now whole. */
export const __unstableExpandSelection =
  (): Procedure =>
  ({ select, dispatch }) => {
    dispatch(
      selectionChange({
        start: { clientId: select.getSelectionStart().clientId },
        end: { clientId: select.getSelectionEnd().clientId },
      }),
    );
  };
