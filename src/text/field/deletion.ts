import { getBlockType, type RichTextValue, richText } from '@/content';
import { store as blockEditorStore } from '@/document';
import type { Registry } from '@/platform';
import type { Field } from './field';

export interface Deletion {
  readonly value: RichTextValue;
  /** Backspace at the start of the text; else Delete at its end. */
  readonly isReverse: boolean;
}

/** Merges the block with its neighbour; an empty one that stays where it was is removed. */
export function handleDelete(field: Field, { value, isReverse }: Deletion): void {
  const { clientId, registry, onMerge, onRemove } = field;
  const { getBlockParents, getBlockRootClientId, getNextBlockClientId, getSelectedBlockClientId } =
    registry.select(blockEditorStore);
  const getContainer = () => clientId && getBlockRootClientId(clientId);
  const container = getContainer();
  // An emptied container may go, too.
  const next =
    clientId &&
    [clientId, ...getBlockParents(clientId, true)].map(getNextBlockClientId).find(Boolean);
  onMerge?.(!isReverse);
  if (!isReverse || !richText.isEmpty(value)) return;
  if (getContainer() === container) onRemove?.(false);

  // Whoever goes on typing does so in the text before, or in the one that comes first now.
  const selected = getSelectedBlockClientId();
  if (selected) selectText(registry, selected, -1);
  else if (next) selectText(registry, next, 0);
}

/** Selects a block or, of a container without a text, the block at its end (-1) or start (0). */
function selectText(registry: Registry, clientId: string, place: -1 | 0): void {
  const { getBlock, getSelectedBlockClientId } = registry.select(blockEditorStore);
  let block = getBlock(clientId)!;
  while (block.innerBlocks.length > 0 && !getBlockType(block.name)?.merge)
    block = block.innerBlocks.at(place)!;
  if (block.clientId !== getSelectedBlockClientId())
    registry.dispatch(blockEditorStore).selectBlock(block.clientId, place);
}
