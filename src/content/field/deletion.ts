import { type RichTextValue, richText } from '@/content';
import { store as blockEditorStore } from '@/packages/block-editor/state';
import type { Field } from './field';

export interface Deletion {
  readonly value: RichTextValue;
  /** Backspace at the start of the text; else Delete at its end. */
  readonly isReverse: boolean;
}

/** Merges the block with its neighbour; an empty one that stays where it was is removed. */
export function handleDelete(field: Field, { value, isReverse }: Deletion): void {
  const { clientId, registry, onMerge, onRemove } = field;
  const { getBlockRootClientId, getNextBlockClientId, getSelectedBlockClientId } =
    registry.select(blockEditorStore);
  const getContainer = () => clientId && getBlockRootClientId(clientId);
  const container = getContainer();
  onMerge?.(!isReverse);
  if (!isReverse || !richText.isEmpty(value) || getContainer() !== container) return;
  const next = clientId && getNextBlockClientId(clientId);
  onRemove?.(false);
  // Nothing stood before it: whoever goes on typing does so in what has taken its place.
  if (next && !getSelectedBlockClientId()) registry.dispatch(blockEditorStore).selectBlock(next, 0);
}
