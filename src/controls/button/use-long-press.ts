import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { useTimer } from '@/platform';

const minimumDuration = 500;
/** A thumb that rests trembles. */
const maximumDistance = 150;

type Handler = (event: GestureResponderEvent) => void;

/** Properties for a `Pressable`: after a long press, lifting the finger is no press. */
export function useLongPress(onPress?: Handler, onLongPress?: () => void) {
  const press = useRef({ x: 0, y: 0, isLong: false });
  const timer = useTimer();
  if (!onLongPress) return { onPress };
  return {
    onPressIn({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) {
      press.current = { x, y, isLong: false };
      timer.start(() => {
        press.current.isLong = true;
        onLongPress();
      }, minimumDuration);
    },
    onPressMove({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
      const { x, y } = press.current;
      if (Math.hypot(pageX - x, pageY - y) > maximumDistance) timer.stop();
    },
    onPressOut: timer.stop,
    onPress(event: GestureResponderEvent) {
      if (!press.current.isLong) onPress?.(event);
    },
    pressRetentionOffset: maximumDistance,
    // Keeps the browser's own menu away.
    onLongPress() {},
  };
}
