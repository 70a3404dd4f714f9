import { useCallback } from 'react';
import type { NativeScrollEvent, ScrollView } from 'react-native';
import {
  type SharedValue,
  useAnimatedRef,
  useFrameCallback,
  useSharedValue,
} from 'react-native-reanimated';
import { scrollBy } from './scroll-by';

/** A finger that drags, in the coordinates of the area around the list. */
export interface Finger {
  readonly x: number;
  readonly y: number;
  /** The highest and the lowest place where it has been. */
  readonly top: number;
  readonly bottom: number;
}

/** The part of the list that no bar covers, in the same coordinates. */
export interface Frame {
  readonly top: number;
  readonly bottom: number;
}

/** Points from the edge of the list: from there on it scrolls by itself. */
const zone = 80;
/** Points per millisecond, with the finger at the edge. */
const fastest = 1.6;
/** Points that a finger moves before it means it. */
const tremble = 8;

/**
 * How fast the finger has the list scroll, in points per millisecond; less than 0 is upwards. It has
 * to have moved towards the edge, or a block that is taken there would run away at once.
 */
export function getPull({ y, top, bottom }: Finger, frame: Frame): number {
  'worklet';
  const above = Math.min(1, (frame.top + zone - y) / zone);
  const below = Math.min(1, (y - frame.bottom + zone) / zone);
  if (above > 0 && y < bottom - tremble) return -fastest * above * above;
  if (below > 0 && y > top + tremble) return fastest * below * below;
  return 0;
}

/** Has a list scroll while the finger is near one of its ends. */
export function useAutoScroll(finger: SharedValue<Finger>, frame: SharedValue<Frame>) {
  const scrollView = useAnimatedRef<ScrollView>();
  const scrollTop = useSharedValue(0);
  const scroll = useCallback(
    ({ timeSincePreviousFrame }: { readonly timeSincePreviousFrame: number | null }) => {
      'worklet';
      const time = Math.min(timeSincePreviousFrame ?? 16, 50);
      const distance = Math.round(time * getPull(finger.get(), frame.get()));
      if (distance) scrollBy(scrollView, scrollTop.get(), distance);
    },
    [finger, frame, scrollView, scrollTop],
  );
  const { setActive } = useFrameCallback(scroll, false);
  const onScroll = useCallback(
    ({ contentOffset }: NativeScrollEvent) => {
      'worklet';
      scrollTop.set(contentOffset.y);
    },
    [scrollTop],
  );
  return { scrollView, scrollTop, onScroll, setActive };
}
