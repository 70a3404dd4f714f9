import { type RefObject, useContext, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { afterMeasuring, ScrollAreaContext } from './scroll-area';

/** Of the text above the controls, its last line is shown with them. */
const lineHeight = 48;

/**
 * For controls that stand under something in a list and move it to another position: whoever moves it
 * goes on doing so. The list scrolls along, so that they stay under the finger, as far as there is
 * room. Call what this gives right before a finger moves them; moved otherwise, they are only shown.
 */
export function useMovingControls(controls: RefObject<View | null>, position: number): () => void {
  const area = useContext(ScrollAreaContext);
  const seenAt = useRef(position);
  const pressedAt = useRef<number>(undefined);
  const getTop = () => controls.current!.getBoundingClientRect().top;

  // biome-ignore lint/correctness/useExhaustiveDependencies: the controls are the same all the time.
  useEffect(() => {
    if (!area || position === seenAt.current) return;
    seenAt.current = position;
    const pressed = pressedAt.current;
    pressedAt.current = undefined;
    function settle() {
      if (pressed !== undefined) return area!.scrollBy(getTop() - pressed, false);
      const start = area!.start.current!.getBoundingClientRect();
      const { top, height } = controls.current!.getBoundingClientRect();
      area!.reveal({ top: top - start.top - lineHeight, height: height + lineHeight });
    }
    if (pressed !== undefined) settle();
    // Rows that nobody had seen may be higher than they counted.
    return afterMeasuring(settle);
  }, [area, position]);

  return () => {
    pressedAt.current = getTop();
  };
}
