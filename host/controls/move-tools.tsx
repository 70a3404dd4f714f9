import { ToolbarGroup } from '@/controls';
import { blockEditorStore } from '@/document';
import { BlockDragHandle } from '@/page';
import { useSelect } from '@/platform';
import { blockEditor } from '@/plugin-names';

/** Moves the selected blocks, by a drag or step by step. */
export function MoveTools() {
  const selected = useSelect((select) => select(blockEditorStore).getSelectedBlockClientIds(), []);
  if (!selected.length) return null;
  return (
    <ToolbarGroup>
      <BlockDragHandle />
      <blockEditor.BlockMover clientIds={selected} />
    </ToolbarGroup>
  );
}
