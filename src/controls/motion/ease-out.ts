import { Animated, Easing, Platform } from 'react-native';

export interface Timing {
  /** Milliseconds. */
  readonly duration: number;
  readonly delay?: number;
}

/** Runs a value to its end, slower and slower; `onEnd` isn't called when another run cuts it off. */
export function easeOut(
  value: Animated.Value,
  toValue: number,
  timing: Timing,
  onEnd?: () => void,
): void {
  const easing = Easing.out(Easing.quad);
  const useNativeDriver = Platform.OS !== 'web';
  Animated.timing(value, { toValue, easing, useNativeDriver, ...timing }).start(
    ({ finished }) => finished && onEnd?.(),
  );
}
