import type { ViewProps } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
} from 'react-native-reanimated';

/** Where a view is, from the upper left corner of what it stands in. */
export interface Place {
  readonly x: number;
  readonly y: number;
  readonly opacity: number;
}

export interface FollowingViewProps extends ViewProps {
  /** A worklet. */
  readonly getPlace: () => Place;
  /** What it reads. */
  readonly values: readonly SharedValue<any>[];
}

/** A view that is moved without being drawn anew. It takes no touches. */
export function FollowingView({ getPlace, values, style, ...view }: FollowingViewProps) {
  // A style changes only with values that its own function names, not with those in `getPlace`.
  const place = useDerivedValue(getPlace, [...values]);
  const look = useAnimatedStyle(() => {
    const { x, y, opacity } = place.get();
    return { opacity, transform: [{ translateX: x }, { translateY: y }] };
  });
  return (
    <Animated.View
      pointerEvents="none"
      {...view}
      style={[{ position: 'absolute', top: 0, left: 0 }, style, look]}
    />
  );
}
