import { blockEditorStore } from '@/document';
import type { Registry } from '@/platform';

/**
 * The block that a tap selects. Taps go one level deeper each, from the top-level block down to the
 * one under the finger; beside the selected block and around it, a block is selected at once.
 */
export function getBlockToSelect(registry: Registry, clientId: string): string {
  const { getBlockParents, getLowestCommonAncestorWithSelectedBlock } =
    registry.select(blockEditorStore);
  const path = [...getBlockParents(clientId), clientId];
  const common = getLowestCommonAncestorWithSelectedBlock(clientId);
  return path[path.indexOf(common!) + 1] ?? clientId;
}
