import { mapValues } from 'es-toolkit';
import { getBlockType } from '@/content';
import { type BlockContextValue, blockEditorStore } from '@/document';
import { useSelect } from '@/platform';

/** What a container tells the blocks inside it; nothing when its type tells them nothing. */
export const useProvidedBlockContext = (clientId: string): BlockContextValue | undefined =>
  useSelect(
    (select) => {
      const { getBlockName, getBlockAttributes } = select(blockEditorStore);
      const provided = getBlockType(getBlockName(clientId) ?? '')?.providesContext ?? {};
      if (!Object.keys(provided).length) return undefined;
      const attributes = getBlockAttributes(clientId)!;
      return mapValues(provided, (name) => attributes[name]);
    },
    [clientId],
  );
