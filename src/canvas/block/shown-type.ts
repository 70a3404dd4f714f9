import { type BlockType, getBlockType } from '@/content';
import type { blockEditorStore } from '@/document';
import type { SelectorsOf } from '@/platform';

/**
 * The type that gives a block its name and its picture. A social icon has those of its service,
 * where there is such a type.
 */
export function getShownType(
  canvas: SelectorsOf<typeof blockEditorStore>,
  clientId?: string | null,
): BlockType | undefined {
  const block = clientId && canvas.__unstableGetBlockWithoutInnerBlocks(clientId);
  if (!block) return undefined;
  return getBlockType(canvas.getBlockName(clientId)!) ?? getBlockType(block.name);
}
