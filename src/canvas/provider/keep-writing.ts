import { getBlockType } from '@/content';
import { blockEditorStore, type SelectionPoint } from '@/document';
import type { Registry } from '@/platform';

/** The caret in the title, as the history keeps it: an undo that leads back there finds it again. */
export const inTitle: SelectionPoint = { attributeKey: 'title' };

/**
 * Has the keyboard stay as it is when an undo brings another selection: it would take the button that
 * undoes from under the finger. Whoever writes goes on in the nearest text, and nobody else gets a
 * caret. `formerly` are the blocks that there were up to the one with the caret.
 */
export function keepWriting(
  registry: Registry,
  isWriting: boolean,
  formerly: readonly string[],
): void {
  const canvas = registry.select(blockEditorStore);
  const { resetSelection, selectBlock } = registry.dispatch(blockEditorStore);
  const selected = canvas.getSelectedBlockClientId();
  const { attributeKey } = canvas.getSelectionStart();
  const isText = (clientId: string) =>
    Boolean(getBlockType(canvas.getBlockName(clientId) ?? '')?.merge);
  // The title's text has a caret, too, and belongs to no block.
  const hasCaret =
    attributeKey !== undefined ||
    (selected !== null &&
      isText(selected) &&
      canvas.getSelectedBlocksInitialCaretPosition() !== null);
  if (hasCaret === isWriting) return;
  if (!isWriting) {
    const whole = selected === null ? {} : { clientId: selected };
    resetSelection(whole, whole, null);
    return;
  }
  const all = canvas.getClientIdsWithDescendants();
  const place = selected ?? formerly.findLast((clientId) => all.includes(clientId));
  const index = place ? all.indexOf(place) : 0;
  const text = all.slice(index).find(isText) ?? all.slice(0, index).findLast(isText);
  if (text) selectBlock(text, -1);
  else resetSelection(inTitle, inTitle);
}
