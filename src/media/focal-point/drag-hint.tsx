/*
 * Fades a bubble with an arrow in and out above a spot given as shares of a box. The hook asks the
 * host once after mounting, and its flag drives the bubble, which stays mounted and changes by
 * opacity alone. Its parent has to be exactly as large as the picture, because x and y become
 * percentages of it.
 */
import { useEffect, useState } from 'react';
import { Animated, Text, View } from 'react-native';
import type { FocalPoint } from '@/blocks';
import { easeOut } from '@/controls';
import {
  requestFocalPointPickerTooltipShown,
  setFocalPointPickerTooltipShown,
} from '@/host-bridge';
import { __ } from '@/platform';
import { createStyles } from '@/platform/device';

/** The host knows whether it was shown before: once on each phone is enough. */
export function useDragHint() {
  const [isVisible, setVisible] = useState(false);
  useEffect(() => {
    // The host may answer after unmounting. The hint then counts as not shown, and a later picker
    // can still show it.
    let isOpen = true;
    requestFocalPointPickerTooltipShown((wasShown) => {
      if (wasShown || !isOpen) return;
      setVisible(true);
      // Told when the hint is due, not when it is hidden, so leaving early doesn't bring it back.
      setFocalPointPickerTooltipShown(true);
    });
    return () => {
      isOpen = false;
    };
  }, []);
  return { isVisible, hide: () => setVisible(false) };
}

interface DragHintProps extends FocalPoint {
  readonly isVisible: boolean;
}

/** Says above a spot of a picture that it can be moved. */
export function DragHint({ isVisible, x, y }: DragHintProps) {
  const styles = useStyles();
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (isVisible) easeOut(progress, 1, { duration: 300, delay: 500 });
    else easeOut(progress, 0, { duration: 150 });
  }, [isVisible, progress]);
  // Appearing, it rises from 4 to -8 while it fades in. Hiding, both ends are -8, so it fades
  // where it stands.
  const rise = progress.interpolate({ inputRange: [0, 1], outputRange: [isVisible ? 4 : -8, -8] });
  // Near a side it stands there, with the arrow alone above the spot.
  const side = Math.floor(3 * Number(x));
  // An x of 0.2 gives side 0, 0.5 gives 1, and both 0.7 and 1 end up at the right.
  const alignItems = side < 1 ? 'flex-start' : side > 1 ? 'flex-end' : 'center';
  return (
    <Animated.View
      style={[
        styles.place,
        {
          alignItems,
          bottom: `${100 - 100 * Number(y)}%`,
          opacity: progress,
          transform: [{ translateY: rise }],
        },
      ]}
    >
      <View style={styles.bubble}>
        <Text style={styles.text}>{__('Drag to adjust focal point')}</Text>
      </View>
      <View style={[styles.arrow, { left: `${100 * Number(x)}%` }]} />
    </Animated.View>
  );
}

/**
 * Half of the turned square sticks out below the bubble.
 */
const arrowSize = 10;

const useStyles = createStyles((colors) => ({
  place: { position: 'absolute', left: 0, right: 0, marginBottom: 25, pointerEvents: 'none' },
  bubble: {
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 4,
    backgroundColor: colors.inverse,
    boxShadow: `0 2px 2px ${colors.lowShadow}`,
  },
  text: { textAlign: 'center', color: colors.onInverse },
  arrow: {
    position: 'absolute',
    bottom: -arrowSize / 2,
    width: arrowSize,
    height: arrowSize,
    marginLeft: -arrowSize / 2,
    backgroundColor: colors.inverse,
    transform: [{ rotate: '45deg' }],
  },
}));
