import { type RefObject, useEffect, useState } from 'react';
import type { View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { afterTouch, onTouch } from '@/platform/device';
import { easeShrinking } from './shrink';

/**
 * How high a block has to stay. With the selection it loses its controls, and a container still
 * more; what is below would move up under the finger that has just touched it.
 */
export function useLeastHeight(
  area: RefObject<View | HTMLElement | null>,
  isInSelection: boolean,
): number | undefined {
  const [height, setHeight] = useState<number>();
  const isStill = useReducedMotion();
  useEffect(() => {
    if (!isInSelection) return;
    function shrink() {
      if (area.current && !isStill) easeShrinking(area.current, 150);
      setHeight(undefined);
    }
    // The list has to know first what it is to keep in place.
    const shrinkSoon = () => void requestAnimationFrame(shrink);
    const subscription = onTouch(() => {
      setHeight(area.current?.getBoundingClientRect().height);
      afterTouch(shrinkSoon);
    });
    return () => subscription.remove();
  }, [area, isInSelection, isStill]);
  return height;
}
