import { type ReactElement, useEffect, useRef, useState } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { KeyboardAwareFlatListProps, ScrollArea } from '@/controls';
import { useRegistry } from '@/platform';
import { useScreenReaderState } from '@/platform/device';
import { useAutoScroll } from './auto-scroll';
import { createBlockDrag } from './block-drag';
import { DraggableChip } from './draggable-chip';
import { DroppingInsertionPoint } from './dropping-insertion-point';
import { HoldArea } from './hold-area';

/** What the list has to know for that. */
export type DragListProps = Pick<
  KeyboardAwareFlatListProps<string>,
  'areaRef' | 'innerRef' | 'onScroll'
>;

interface BlockDraggableWrapperProps {
  /** Draws the post's list with these properties. */
  readonly children: (list: DragListProps) => ReactElement;
}

/** Lets a finger that rests on a block of the post take it to another place. */
export function BlockDraggableWrapper({ children }: BlockDraggableWrapperProps) {
  const registry = useRegistry();
  // A screen reader needs the long press itself. Its users move blocks by the arrow buttons.
  const hasScreenReader = useScreenReaderState();
  const areaRef = useRef<ScrollArea>(null);
  const finger = useSharedValue({ x: 0, y: 0, top: 0, bottom: 0 });
  const frame = useSharedValue({ top: 0, bottom: 0 });
  const marker = useSharedValue<number | undefined>(undefined);
  const { scrollView, scrollTop, onScroll, setActive } = useAutoScroll(finger, frame);

  const [{ canStart, end, ...hold }] = useState(() => {
    const { canStart, start, move, drop, end } = createBlockDrag(registry, areaRef, {
      showMarker: (top) => marker.set(top),
      followList: (top, bottom) => frame.set({ top, bottom }),
    });
    function take() {
      start();
      setActive(true);
    }
    function release() {
      setActive(false);
      drop();
    }
    return {
      canStart,
      end,
      onHold(x: number, y: number) {
        'worklet';
        finger.set({ x, y, top: y, bottom: y });
        scheduleOnRN(take);
      },
      onMove(x: number, y: number) {
        'worklet';
        const { top, bottom } = finger.get();
        finger.set({ x, y, top: Math.min(top, y), bottom: Math.max(bottom, y) });
        scheduleOnRN(move, y);
      },
      onRelease() {
        'worklet';
        scheduleOnRN(release);
      },
    };
  });
  useEffect(() => end, [end]);

  return (
    <HoldArea
      testID="block-draggable-wrapper"
      canHold={(touch) => !hasScreenReader && canStart(touch)}
      {...hold}
    >
      {children({ areaRef, innerRef: scrollView, onScroll })}
      <DroppingInsertionPoint frame={frame} scrollTop={scrollTop} top={marker} />
      <DraggableChip finger={finger} />
    </HoldArea>
  );
}
