import { blockEditorStore } from '@/document';
import type { Registry } from '@/platform';
import { speakOfBlock } from '../block/speak-of-block';

/** By one place, or to the start or end of the container. */
export type Move = 'backward' | 'forward' | 'start' | 'end';

/** Moves blocks inside their container. Who can't see it hears where the first one stands now. */
export function moveBlocks(
  registry: Registry,
  clientIds: readonly string[],
  move: Move,
  isStackedHorizontally: boolean,
): void {
  const { getBlockIndex, getBlockRootClientId } = registry.select(blockEditorStore);
  const { moveBlocksUp, moveBlocksDown, moveBlocksToPosition } =
    registry.dispatch(blockEditorStore);
  const [first] = clientIds;
  const rootClientId = getBlockRootClientId(first);
  const before = getBlockIndex(first);

  if (move === 'backward') moveBlocksUp(clientIds, rootClientId);
  else if (move === 'forward') moveBlocksDown(clientIds, rootClientId);
  else
    moveBlocksToPosition(clientIds, rootClientId, rootClientId, move === 'start' ? 0 : undefined);

  if (getBlockIndex(first) !== before)
    speakOfBlock(registry, first, isStackedHorizontally ? 'horizontal' : 'vertical');
}
