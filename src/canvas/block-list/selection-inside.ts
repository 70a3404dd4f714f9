import { blockEditorStore } from '@/document';
import { useSelect } from '@/platform';

/** Where the selection is, seen from a list. */
export const useSelectionInside = (rootClientId = '') =>
  useSelect(
    (select) => {
      const { getSelectedBlockClientId, getBlockRootClientId } = select(blockEditorStore);
      let current: string | undefined;
      let holder = getSelectedBlockClientId();
      while (holder && holder !== rootClientId) {
        current = holder;
        holder = getBlockRootClientId(holder);
      }
      const isHere = !rootClientId || holder === rootClientId;
      return {
        /** The block of the list that is selected or holds the selected one. */
        current: isHere ? current : undefined,
        /** Taps go one level deeper each: until this list's turn comes, its container takes them. */
        takesTouches: isHere,
      };
    },
    [rootClientId],
  );
