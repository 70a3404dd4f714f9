import { blockEditorStore } from '@/document';
import type { Registry } from '@/platform';

/**
 * The block that a finger takes along when it rests on another one: the top-level block around that.
 * Nothing where the finger selects words, or where the block has to stay.
 */
export function getBlockToDrag(
  registry: Registry,
  touched: string,
  isWriting: boolean,
): string | undefined {
  const canvas = registry.select(blockEditorStore);
  const isFree = canvas.isBlockSelected(touched)
    ? !isWriting
    : !canvas.hasSelectedInnerBlock(touched, true);
  const clientId = canvas.getBlockHierarchyRootClientId(touched);
  const canMove = canvas.canMoveBlocks([clientId]) && !canvas.getSettings().readOnly;
  return isFree && canMove ? clientId : undefined;
}
