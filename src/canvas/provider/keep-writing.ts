import { getBlockType } from '@/content';
import { blockEditorStore } from '@/document';
import type { Registry } from '@/platform';

/**
 * Has the keyboard stay as it is when an undo brings another selection: it would take the button that
 * undoes from under the finger. Whoever writes goes on in the nearest text, and nobody else gets a
 * caret. `place` is where the caret was.
 */
export function keepWriting(registry: Registry, isWriting: boolean, place?: string): void {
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
  const index = all.indexOf(selected ?? place ?? '');
  const text = all.slice(index).find(isText) ?? all.slice(0, index).findLast(isText);
  if (index >= 0 && text) selectBlock(text, -1);
}
