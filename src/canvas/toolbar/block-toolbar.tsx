import { store } from '@/document';
import { useSelect } from '@/platform';
import { BlockControls } from './block-controls';

/** What the one selected block puts into the toolbar. */
export function BlockToolbar() {
  const hasTools = useSelect((select) => {
    const { getSelectedBlockClientId, isBlockValid, getBlockMode } = select(store);
    const clientId = getSelectedBlockClientId();
    return clientId !== null && isBlockValid(clientId) && getBlockMode(clientId) === 'visual';
  }, []);
  return (
    hasTools && (
      <>
        <BlockControls.Slot group="block" />
        <BlockControls.Slot />
        <BlockControls.Slot group="inline" />
        <BlockControls.Slot group="other" />
      </>
    )
  );
}
