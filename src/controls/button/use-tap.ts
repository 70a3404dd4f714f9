import { useRef } from 'react';
import type { GestureResponderEvent, ViewProps } from 'react-native';

/** In points: a finger that moves farther means to scroll. */
const tremble = 10;

const takeAll = () => true;

/**
 * Handlers for a view of which a tap, and no other touch, does something. What it doesn't take is left to
 * the views around it.
 */
export function useTap(
  onTap: () => void,
  takes: (touch: GestureResponderEvent) => boolean = takeAll,
): ViewProps {
  const start = useRef({ pageX: 0, pageY: 0 });
  return {
    onStartShouldSetResponder: takes,
    onResponderGrant({ nativeEvent: { pageX, pageY } }) {
      start.current = { pageX, pageY };
    },
    onResponderRelease({ nativeEvent: { pageX, pageY } }) {
      const distance = Math.hypot(pageX - start.current.pageX, pageY - start.current.pageY);
      if (distance < tremble) onTap();
    },
  };
}
