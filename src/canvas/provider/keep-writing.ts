import { getBlockType } from '@/content';
import { blockEditorStore, type SelectionPoint } from '@/document';
import type { Registry } from '@/platform';
import type { FormerPlace } from './block-value-sync';

/** The caret in the title, as the history keeps it: an undo that leads back there finds it again. */
export const inTitle: SelectionPoint = { attributeKey: 'title' };

const isText = ({ select }: Registry, clientId: string) =>
  Boolean(getBlockType(select(blockEditorStore).getBlockName(clientId) ?? '')?.merge);

/** Whether a text has the caret, or gets it once it is drawn: with it comes the keyboard. */
function hasCaret(registry: Registry): boolean {
  const canvas = registry.select(blockEditorStore);
  // The title's text has a caret, too, and belongs to no block.
  if (canvas.getSelectionStart().attributeKey !== undefined) return true;
  const selected = canvas.getSelectedBlockClientId();
  return (
    selected !== null &&
    isText(registry, selected) &&
    canvas.getSelectedBlocksInitialCaretPosition() !== null
  );
}

/** Leaves the selected block selected. */
function removeCaret({ select, dispatch }: Registry): void {
  const clientId = select(blockEditorStore).getSelectedBlockClientId();
  const whole = clientId === null ? {} : { clientId };
  dispatch(blockEditorStore).resetSelection(whole, whole, null);
}

/** Runs a change that may select another block: the keyboard doesn't open for it. */
export function keepKeyboardClosed(registry: Registry, change: () => void): void {
  const isWriting = hasCaret(registry);
  change();
  if (!isWriting && hasCaret(registry)) removeCaret(registry);
}

/**
 * Has the keyboard stay as it is when an undo brings another selection: it would take the button that
 * undoes from under the finger. Whoever writes goes on in the nearest text, and nobody else gets a
 * caret.
 */
export function keepWriting(
  registry: Registry,
  isWriting: boolean,
  { selection, clientIds }: FormerPlace,
): void {
  if (hasCaret(registry) === isWriting) return;
  if (!isWriting) {
    removeCaret(registry);
    return;
  }
  const canvas = registry.select(blockEditorStore);
  const { resetSelection, selectBlock } = registry.dispatch(blockEditorStore);
  const all = canvas.getClientIdsWithDescendants();
  const place =
    canvas.getSelectedBlockClientId() ?? clientIds.findLast((clientId) => all.includes(clientId));
  const index = place ? all.indexOf(place) : 0;
  const isWritten = (clientId: string) => isText(registry, clientId);
  const text = all.slice(index).find(isWritten) ?? all.slice(0, index).findLast(isWritten);
  const { selectionStart, selectionEnd, initialPosition } = selection;
  // A text that has the caret would lose it by being selected as a whole.
  if (text && text === selectionStart.clientId)
    resetSelection(selectionStart, selectionEnd, initialPosition);
  else if (text) selectBlock(text, -1);
  else resetSelection(inTitle, inTitle);
}
