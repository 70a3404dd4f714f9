import { useRef } from 'react';
import type { GestureResponderEvent, LayoutRectangle, ViewProps } from 'react-native';

export interface DragOptions {
  readonly onDragStart: () => void;
  readonly onDragEnd: () => void;
  /** Ignores fingers, for example while another one moves what the view stands in. */
  readonly disabled?: boolean;
}

/**
 * Reports where a finger is in a view, from 0 to 1 across and down, until it is lifted. The view also
 * needs the style `ownTouches`.
 */
export function useDrag(
  { disabled, onDragStart, onDragEnd }: DragOptions,
  report: (across: number, down: number) => void,
): ViewProps {
  const size = useRef<LayoutRectangle>(undefined);
  /** From the first touch on: a view may move under a finger, and then its own places would jump. */
  const origin = useRef({ x: 0, y: 0 });
  function move({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
    if (!size.current) return;
    const share = (place: number, length: number) => Math.min(1, Math.max(0, place / length));
    const { width, height } = size.current;
    report(share(pageX - origin.current.x, width), share(pageY - origin.current.y, height));
  }
  return {
    onLayout: ({ nativeEvent }) => {
      size.current = nativeEvent.layout;
    },
    onStartShouldSetResponder: () => !disabled,
    onResponderTerminationRequest: () => false,
    onResponderGrant: (event) => {
      const { pageX, pageY, locationX, locationY } = event.nativeEvent;
      origin.current = { x: pageX - locationX, y: pageY - locationY };
      onDragStart();
      move(event);
      // Keeps Android's lists from taking the finger away as soon as it moves up or down.
      return true;
    },
    onResponderMove: move,
    onResponderRelease: onDragEnd,
    onResponderTerminate: onDragEnd,
  };
}
