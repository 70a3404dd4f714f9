import { getGroupingBlockName } from '@/content';
import { ToolbarButton, ToolbarGroup } from '@/controls';
import { blockEditorStore } from '@/document';
import { glyphs } from '@/icons';
import { __, useRegistry, useSelect } from '@/platform';

interface UngroupButtonProps {
  /** Called after the group has been taken away. */
  readonly onToggle?: () => void;
}

/** Puts the blocks of the selected group in its place, where the container takes them. */
export function UngroupButton({ onToggle }: UngroupButtonProps) {
  const registry = useRegistry();
  const group = useSelect((select) => {
    const canvas = select(blockEditorStore);
    const clientId = canvas.getSelectedBlockClientId();
    if (!clientId || canvas.getBlockName(clientId) !== getGroupingBlockName()) return null;
    const rootClientId = canvas.getBlockRootClientId(clientId);
    const inner = canvas.getBlockOrder(clientId);
    const isPossible =
      inner.length > 0 &&
      canvas.canRemoveBlock(clientId, rootClientId) &&
      canvas.canInsertBlocks(inner, rootClientId);
    return isPossible ? clientId : null;
  }, []);
  if (!group) return null;

  function ungroup() {
    // The blocks stay the same ones.
    registry
      .dispatch(blockEditorStore)
      .replaceBlocks(group!, registry.select(blockEditorStore).getBlocks(group));
    onToggle?.();
  }
  return (
    <ToolbarGroup>
      <ToolbarButton icon={glyphs.ungroup} onClick={ungroup} title={__('Ungroup')} />
    </ToolbarGroup>
  );
}
