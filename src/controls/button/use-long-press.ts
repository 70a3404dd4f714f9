import { useEffect, useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

const minimumDuration = 500;
/** A thumb that rests trembles. */
const maximumDistance = 150;

type Handler = (event: GestureResponderEvent) => void;

/** Properties for a `Pressable`: after a long press, lifting the finger is no press. */
export function useLongPress(onPress?: Handler, onLongPress?: () => void) {
  const press = useRef({
    timer: 0 as ReturnType<typeof setTimeout> | 0,
    x: 0,
    y: 0,
    isLong: false,
  });
  useEffect(() => () => clearTimeout(press.current.timer), []);
  if (!onLongPress) return { onPress };
  return {
    onPressIn({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) {
      const timer = setTimeout(() => {
        press.current.isLong = true;
        onLongPress();
      }, minimumDuration);
      press.current = { timer, x, y, isLong: false };
    },
    onPressMove({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
      const { timer, x, y } = press.current;
      if (Math.hypot(pageX - x, pageY - y) > maximumDistance) clearTimeout(timer);
    },
    onPressOut: () => clearTimeout(press.current.timer),
    onPress(event: GestureResponderEvent) {
      if (!press.current.isLong) onPress?.(event);
    },
    pressRetentionOffset: maximumDistance,
    // Keeps the browser's own menu away.
    onLongPress() {},
  };
}
