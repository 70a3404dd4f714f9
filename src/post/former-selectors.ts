/*
 * Answers former selectors after reporting their use. Those for the selection still read it
 * through getEditorSelection, while those about history give a fixed value whatever the state is.
 */
import { type DeprecationOptions, deprecated } from '@/platform';
import type { EditorState } from './editor-state';
import { getEditorSelection } from './post-selectors';

const report = (name: string, options: DeprecationOptions) =>
  deprecated(`select('core/editor').${name}`, options);

const moved = { since: '5.8', alternative: "select('core/editor').getEditorSelection" };
const gone = { since: '5.7', hint: 'No state history is kept on this store anymore' };

export function getEditorSelectionStart(state: EditorState) {
  report('getEditorSelectionStart', moved);
  // Undefined when there is no selection, as the optional access stops there.
  return getEditorSelection(state)?.selectionStart;
}

export function getEditorSelectionEnd(state: EditorState) {
  report('getEditorSelectionEnd', moved);
  return getEditorSelection(state)?.selectionEnd;
}

export function getStateBeforeOptimisticTransaction() {
  report('getStateBeforeOptimisticTransaction', gone);
  // Null stands for no earlier state, so a caller has nothing to go back to.
  return null;
}

export function inSomeHistory() {
  report('inSomeHistory', gone);
  return false;
}
