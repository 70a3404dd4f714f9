import { SettledContext } from '@/controls';
import { blockEditorStore } from '@/document';
import { useDispatch, useSelect } from '@/platform';
import { BlockControls } from './block-controls';
import { UngroupButton } from './ungroup-button';

/** What the one selected block puts into the toolbar. Each press there is a step of undo. */
export function BlockToolbar() {
  const hasTools = useSelect((select) => {
    const { getSelectedBlockClientId, isBlockValid, getBlockMode } = select(blockEditorStore);
    const clientId = getSelectedBlockClientId();
    return clientId !== null && isBlockValid(clientId) && getBlockMode(clientId) === 'visual';
  }, []);
  const { endStep } = useDispatch(blockEditorStore);
  return (
    hasTools && (
      <SettledContext value={endStep}>
        <UngroupButton />
        <BlockControls.Slot group="block" />
        <BlockControls.Slot />
        <BlockControls.Slot group="inline" />
        <BlockControls.Slot group="other" />
      </SettledContext>
    )
  );
}
