import { useMemo, useState } from 'react';
import { blockEditorStore } from '@/document';
import { useSelect } from '@/platform';
import { DragVeil } from './drag-veil';

/** The block of the post that is being dragged, or was until a moment ago, with what lies over it. */
export function useDraggedRow(isRoot: boolean) {
  const held = useSelect(
    (select) => (isRoot ? select(blockEditorStore).getDraggedBlockClientIds()[0] : undefined),
    [isRoot],
  );
  const [clientId, setClientId] = useState(held);
  if (held && held !== clientId) setClientId(held);
  return useMemo(() => {
    const isHeld = held !== undefined;
    const veil = <DragVeil isDragged={isHeld} onGone={() => setClientId(undefined)} />;
    return { clientId, isHeld, veil };
  }, [clientId, held]);
}
