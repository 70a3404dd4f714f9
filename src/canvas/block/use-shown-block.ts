import { getBlockType } from '@/content';
import { blockEditorStore } from '@/document';
import { useSelect } from '@/platform';
import { getShownType } from './shown-type';

/**
 * A block as its row shows it; nothing once it has been removed. Every row on the screen looks here
 * after every letter that is typed: single values alone, each found without a search.
 */
export const useShownBlock = (clientId: string) =>
  useSelect(
    (select) => {
      const canvas = select(blockEditorStore);
      const attributes = canvas.getBlockAttributes(clientId);
      if (!attributes) return undefined;
      const { name, isValid } = canvas.__unstableGetBlockWithoutInnerBlocks(clientId)!;
      return {
        clientId,
        name,
        type: getShownType(canvas, clientId) ?? getBlockType('core/missing'),
        attributes,
        isValid,
        index: canvas.getBlockIndex(clientId),
        isSelected: canvas.isBlockSelected(clientId),
        hasSelectedInnerBlock: canvas.hasSelectedInnerBlock(clientId, true),
        canRemove: canvas.canRemoveBlock(clientId, canvas.getBlockRootClientId(clientId)),
      };
    },
    [clientId],
  );

export type ShownBlock = NonNullable<ReturnType<typeof useShownBlock>>;
