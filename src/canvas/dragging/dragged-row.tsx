import { useEffect, useMemo, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { easeOut } from '@/controls';
import { blockEditorStore } from '@/document';
import { useSelect } from '@/platform';
import { useColors } from '@/platform/device';

interface DragVeilProps {
  /** The block is being dragged. */
  readonly isDragged: boolean;
  readonly onGone: () => void;
}

/**
 * Lies over a block that is being dragged, and makes it pale. The block itself would have to be drawn
 * in an animated view for that, as any other: it would be felt while scrolling.
 */
function DragVeil({ isDragged, onGone }: DragVeilProps) {
  const ground = useSelect(
    (select) =>
      select(blockEditorStore).getSettings().__experimentalGlobalStylesBaseStyles?.color
        ?.background,
    [],
  );
  const colors = useColors();
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (isDragged) easeOut(opacity, 0.6, { duration: 350 });
    else easeOut(opacity, 0, { delay: 250, duration: 350 }, onGone);
  }, [opacity, isDragged, onGone]);
  const look = { zIndex: 2, backgroundColor: ground ?? colors.ground, opacity };
  return <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, look]} />;
}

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
