import { getGroupingBlockName, handDownEntries } from '@/content';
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
    const isPossible =
      canvas.canRemoveBlock(clientId, rootClientId) &&
      canvas.canInsertBlocks(canvas.getBlockOrder(clientId), rootClientId);
    return isPossible ? canvas.getBlock(clientId) : null;
  }, []);
  // They keep their ids.
  const blocks = group && handDownEntries([group], group.innerBlocks);
  if (!blocks?.length) return null;

  function ungroup() {
    registry.dispatch(blockEditorStore).replaceBlocks(group!.clientId, blocks!);
    onToggle?.();
  }
  return (
    <ToolbarGroup>
      <ToolbarButton icon={glyphs.ungroup} onClick={ungroup} title={__('Ungroup')} />
    </ToolbarGroup>
  );
}
