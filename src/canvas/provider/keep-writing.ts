import { getBlockType, richText } from '@/content';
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

/** Runs a change that may select another block: the keyboard doesn't open for it, nor comes back if it was put away. */
export function keepKeyboardClosed(
  registry: Registry,
  isPutAway: boolean,
  change: () => void,
): void {
  const isWriting = hasCaret(registry) && !isPutAway;
  change();
  if (!isWriting && hasCaret(registry)) removeCaret(registry);
}

/** Puts the caret where it was in a text that stands in the place of the former one. */
function putCaret(
  registry: Registry,
  clientId: string,
  { attributeKey = '', offset = 0 }: SelectionPoint,
): boolean {
  const html = registry.select(blockEditorStore).getBlockAttributes(clientId)?.[attributeKey];
  if (typeof html !== 'string') return false;
  const { length } = richText.create({ html }).text;
  const caret = { clientId, attributeKey, offset: Math.min(offset, length) };
  registry.dispatch(blockEditorStore).resetSelection(caret, caret);
  return true;
}

/**
 * Has the keyboard stay as it is when other blocks come, from an undo or from the host: it would take the
 * button that undoes from under the finger. Whoever writes goes on in the nearest text, and nobody else
 * gets a caret.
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
    canvas.getSelectedBlockClientId() ??
    clientIds.findLast((clientId) => canvas.getBlockName(clientId) !== null);
  // A post that the host sends has new blocks throughout: there the position counts.
  const position = Math.max(0, Math.min(clientIds.length, all.length) - 1);
  const { selectionStart, selectionEnd, initialPosition } = selection;
  if (!place && all.length && putCaret(registry, all[position], selectionStart)) return;
  const index = place ? all.indexOf(place) : position;
  const isWritten = (clientId: string) => isText(registry, clientId);
  const text = all.slice(index).find(isWritten) ?? all.slice(0, index).findLast(isWritten);
  // A text that has the caret would lose it by being selected as a whole.
  if (text && text === selectionStart.clientId)
    resetSelection(selectionStart, selectionEnd, initialPosition);
  else if (text) selectBlock(text, -1);
  else resetSelection(inTitle, inTitle);
}
