import { type Attributes, type Block, handDownEntries, isUnmodifiedDefaultBlock } from '@/content';
import { blockEditorStore } from '@/document';
import type { Registry } from '@/platform';
import { noteTouch, type TouchEvent } from '../dragging/touched';
import type { EditProps } from './edit-props';
import { mergeBackward, mergeForward } from './merge';

/**
 * The block that a tap selects. Taps go one level deeper each, from the top-level block down to the
 * one under the finger; beside the selected block and around it, a block is selected at once.
 */
function getBlockToSelect(registry: Registry, clientId: string): string {
  const { getBlockParents, getLowestCommonAncestorWithSelectedBlock } =
    registry.select(blockEditorStore);
  const path = [...getBlockParents(clientId), clientId];
  const common = getLowestCommonAncestorWithSelectedBlock(clientId);
  return path[path.indexOf(common!) + 1] ?? clientId;
}

/**
 * What a block's view can do to its block. Reads the store when it is called: between a render and
 * a key press the block may have moved.
 */
export function createBlockHandlers(registry: Registry, clientId: string) {
  const select = registry.select(blockEditorStore);
  const dispatch = registry.dispatch(blockEditorStore);
  /** After a tap; the caret goes to the end of a text, or to its start. */
  function selectTapped(isAtEnd = false) {
    if (!select.isBlockSelected(clientId))
      dispatch.selectBlock(getBlockToSelect(registry, clientId), isAtEnd ? -1 : 0);
  }
  return {
    selectTapped,
    noteTouch: (touch: TouchEvent) => noteTouch(touch, { clientId }),
    setAttributes(attributes: Attributes) {
      const selected = select.getMultiSelectedBlockClientIds();
      dispatch.updateBlockAttributes(selected.includes(clientId) ? selected : clientId, attributes);
    },
    toggleSelection: (isEnabled: boolean) => void dispatch.toggleSelection(isEnabled),
    /** Where the container takes none of them, as a gallery takes no paragraph: behind that. */
    insertBlocksAfter(blocks: readonly Block[]) {
      const before = [clientId, ...select.getBlockParents(clientId, true)].find((place) =>
        blocks.some(({ name }) =>
          select.canInsertBlockType(name, select.getBlockRootClientId(place)),
        ),
      );
      if (!before) return;
      const container = select.getBlockRootClientId(before);
      dispatch.insertBlocks(blocks, select.getBlockIndex(before) + 1, container);
    },
    mergeBlocks: (isForward: boolean) =>
      isForward ? mergeForward(registry, clientId) : mergeBackward(registry, clientId),
    onReplace: ((blocks, ...how) => {
      const block = select.getBlock(clientId);
      const made = block && handDownEntries([block], blocks);
      // A block for some readers stays where the others can't be for them alone.
      if (!made) return;
      const last = made.at(-1);
      if (last && !isUnmodifiedDefaultBlock(last)) dispatch.endStep();
      dispatch.replaceBlocks([clientId], made, ...how);
    }) satisfies EditProps['onReplace'],
    onRemove: () => dispatch.removeBlock(clientId),
    onFocus: () => selectTapped(),
  };
}
