import { type RefObject, useCallback, useEffect, useState } from 'react';
import { Animated, type LayoutRectangle, Text, useWindowDimensions, View } from 'react-native';
import { createStyles, isIOS, onKeyboard } from '@/platform/device';
import { easeOut } from '../motion/ease-out';

interface TooltipBubbleProps {
  readonly text?: string;
  readonly isRightAligned: boolean;
  readonly anchor: View | null;
  /** Changes whenever the anchor has been laid out anew. */
  readonly layouts: number;
  readonly layer: {
    readonly view: RefObject<View | null>;
    readonly onTouch: RefObject<(() => void) | undefined>;
  };
  readonly onHidden: () => void;
}

const arrowSize = 10;
/** From the middle of a right-aligned bubble's arrow to its edge. */
const arrowInset = 16;

export function TooltipBubble({
  text,
  isRightAligned,
  anchor,
  layouts,
  layer,
  onHidden,
}: TooltipBubbleProps) {
  const styles = useStyles();
  const { width: screenWidth } = useWindowDimensions();
  const [isLeaving, setLeaving] = useState(false);
  const [progress] = useState(() => new Animated.Value(0));
  const [place, setPlace] = useState<Partial<LayoutRectangle>>({});
  const [size, setSize] = useState({ width: 0, height: 0 });

  const measure = useCallback(() => {
    const layerView = layer.view.current;
    if (!anchor || !layerView) return;
    anchor.measureLayout(layerView, (x, y, width) => setPlace({ x, y, width }));
  }, [anchor, layer]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each layout moves the anchor.
  useEffect(measure, [measure, layouts]);

  useEffect(() => {
    if (isLeaving) easeOut(progress, 0, { duration: 150 }, onHidden);
    else easeOut(progress, 1, { duration: 300, delay: 500 });
  }, [isLeaving, progress, onHidden]);

  useEffect(() => {
    const leave = () => setLeaving(true);
    layer.onTouch.current = leave;
    const subscriptions = [
      onKeyboard('keyboardDidShow', measure),
      onKeyboard('keyboardWillChangeFrame', measure),
      onKeyboard(isIOS() ? 'keyboardWillHide' : 'keyboardDidHide', leave),
    ];
    return () => {
      if (layer.onTouch.current === leave) layer.onTouch.current = undefined;
      for (const subscription of subscriptions) subscription.remove();
    };
  }, [layer, measure]);

  const { x = 0, y = 0, width = 0 } = place;
  const middle = x + Math.floor(width / 2);
  const inset = isRightAligned ? arrowInset : Math.floor(size.width / 2);
  // All of the bubble stays on the screen.
  const left = Math.max(0, Math.min(middle - inset, screenWidth - size.width));
  const rise = progress.interpolate({ inputRange: [0, 1], outputRange: [isLeaving ? -8 : 4, -8] });
  return (
    <Animated.View
      onLayout={({ nativeEvent: { layout } }) => setSize(layout)}
      pointerEvents="none"
      style={[
        styles.bubble,
        { top: y - size.height - 2, opacity: progress },
        // Only moved there: the edge of the screen would make it narrower.
        { transform: [{ translateX: left }, { translateY: rise }] },
      ]}
    >
      <View style={styles.box}>
        <Text style={styles.text}>{text}</Text>
      </View>
      <View style={[styles.arrow, { left: middle - left - arrowSize / 2 }]} />
    </Animated.View>
  );
}

const useStyles = createStyles((colors) => ({
  bubble: { position: 'absolute', left: 0, paddingBottom: 4 },
  box: {
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: 4,
    backgroundColor: colors.inverse,
    elevation: 2,
    boxShadow: `0 2px 2px ${colors.lowShadow}`,
  },
  text: { fontSize: 14, color: colors.onInverse },
  arrow: {
    position: 'absolute',
    bottom: 0,
    width: arrowSize,
    height: arrowSize,
    backgroundColor: colors.inverse,
    transform: [{ rotate: '45deg' }],
  },
}));
