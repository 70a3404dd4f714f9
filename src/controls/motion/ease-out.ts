import { AccessibilityInfo, Animated, Easing, type EasingFunction, Platform } from 'react-native';

/** Whether the person has asked their phone for less motion. */
let isStill = false;
const setStill = (isReduced: boolean) => {
  isStill = isReduced;
};
void AccessibilityInfo.isReduceMotionEnabled().then(setStill);
AccessibilityInfo.addEventListener('reduceMotionChanged', setStill);

export const isMotionReduced = (): boolean => isStill;

export interface Timing {
  /** Milliseconds. */
  readonly duration: number;
  readonly delay?: number;
  readonly easing?: EasingFunction;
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
  const duration = isStill ? 0 : timing.duration;
  Animated.timing(value, { toValue, easing, useNativeDriver, ...timing, duration }).start(
    ({ finished }) => finished && onEnd?.(),
  );
}
