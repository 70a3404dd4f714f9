/*
 * Shows where a dragged block would land, as a thin line over the scrolled list. A place in the
 * content comes in as a shared value, is turned into one in the visible part, and moves the view
 * without a render.
 */
import {
  type SharedValue,
  useAnimatedReaction,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { createStyles } from '@/platform/device';
import type { Frame } from './auto-scroll';
import { FollowingView } from './following-view';

interface DroppingInsertionPointProps {
  /** From the top of everything that is scrolled; nothing while no block would land anywhere. */
  readonly top: SharedValue<number | undefined>;
  readonly scrollTop: SharedValue<number>;
  readonly frame: SharedValue<Frame>;
}

const height = 3;

/** The line between two blocks where the dragged one lands. */
export function DroppingInsertionPoint({ top, scrollTop, frame }: DroppingInsertionPointProps) {
  const opacity = useSharedValue(0);
  useAnimatedReaction(
    () => top.get(),
    (place, last) => {
      if (place === last) return;
      // Begins anew at each place, so that the line fades in there.
      opacity.set(0);
      if (place !== undefined) opacity.set(withTiming(1));
    },
    [top, opacity],
  );
  function getPlace() {
    'worklet';
    // With `top` at 500 and 420 scrolled away, this is 80; the line then starts at 78.5, its
    // middle on the edge.
    const y = (top.get() ?? 0) - scrollTop.get();
    const isInSight = y >= frame.get().top && y <= frame.get().bottom;
    return { x: 0, y: y - height / 2, opacity: isInSight ? opacity.get() : 0 };
  }
  return (
    <FollowingView
      getPlace={getPlace}
      style={useStyles().line}
      testID="dropping-insertion-point"
      values={[top, scrollTop, frame, opacity]}
    />
  );
}

const useStyles = createStyles((colors) => ({
  line: { zIndex: 1, left: 6, right: 6, height, backgroundColor: colors.accent },
}));
