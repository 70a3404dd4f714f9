import { hasBlockSupport } from '@/content';
import { useSelect } from '@/platform';
import { useBlockEditContext } from './edit-context';
import { store } from './store';

/** Whether the block that a view belongs to shows its controls: it is selected, and not hidden. */
export function useBlockControlsVisibility(): boolean {
  const { clientId, isSelected } = useBlockEditContext();
  return useSelect(
    (select) => {
      // Every block on the screen asks after every change.
      if (!isSelected) return false;
      const { getBlockRootClientId, getBlockName } = select(store);
      const container = getBlockName(getBlockRootClientId(clientId));
      return !container || !hasBlockSupport(container, '__experimentalHideChildBlockControls');
    },
    [clientId, isSelected],
  );
}
