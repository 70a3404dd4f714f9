import { getAccessibleBlockLabel } from '@/content';
import { blockEditorStore } from '@/document';
import { type Registry, speak } from '@/platform';
import { getShownType } from '../block/shown-type';

/** By one place, or to the start or end of the container. */
export type Move = 'backward' | 'forward' | 'start' | 'end';

/** Moves blocks inside their container. Who can't see it hears where the first one stands now. */
export function moveBlocks(
  registry: Registry,
  clientIds: readonly string[],
  move: Move,
  isStackedHorizontally: boolean,
): void {
  const canvas = registry.select(blockEditorStore);
  const { getBlockIndex } = canvas;
  const { moveBlocksUp, moveBlocksDown, moveBlocksToPosition } =
    registry.dispatch(blockEditorStore);
  const [first] = clientIds;
  const rootClientId = canvas.getBlockRootClientId(first);
  const before = getBlockIndex(first);

  if (move === 'backward') moveBlocksUp(clientIds, rootClientId);
  else if (move === 'forward') moveBlocksDown(clientIds, rootClientId);
  else
    moveBlocksToPosition(clientIds, rootClientId, rootClientId, move === 'start' ? 0 : undefined);

  const index = getBlockIndex(first);
  const type = getShownType(canvas, first);
  if (!type || index === before) return;
  const direction = isStackedHorizontally ? 'horizontal' : 'vertical';
  speak(
    getAccessibleBlockLabel(type, canvas.getBlockAttributes(first)!, index + 1, direction),
    'assertive',
  );
}
