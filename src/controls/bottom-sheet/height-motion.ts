import { createContext, useLayoutEffect, useReducer, useRef, useState } from 'react';
import { Animated, type LayoutChangeEvent, type View } from 'react-native';
import { isMotionReduced } from '../motion/ease-out';

/** To be called in the very drawing that gives the pages of a sheet another height. */
export const HeightMotionContext = createContext(() => {});

/**
 * Has a sheet slide to where the new height of its pages takes it. They have that height at once: Android
 * phones don't animate layouts. Gives properties for the view of the pages, and a style for the sheet.
 */
export function useHeightMotion() {
  const ref = useRef<View>(null);
  /** 0 until the pages have been measured. */
  const [height, setHeight] = useState(0);
  const former = useRef(height);
  const [translateY] = useState(() => new Animated.Value(0));
  const [changes, slide] = useReducer((count: number) => count + 1, 0);
  // An animated view misses a value that is set while it is being drawn itself: that is over here.
  useLayoutEffect(() => {
    if (!changes) return;
    const { offsetHeight } = ref.current!;
    const grownBy = offsetHeight - former.current;
    former.current = offsetHeight;
    // It may still be on its way. That is known at once only here, not where a phone's own side moves it.
    translateY.stopAnimation((rest) => translateY.setValue(rest + grownBy));
    const duration = isMotionReduced() ? 0 : 190;
    Animated.timing(translateY, { toValue: 0, duration, useNativeDriver: false }).start();
  }, [changes, translateY]);
  function onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
    // One point stands for a page that hasn't been measured yet.
    if (layout.height <= 1) return;
    former.current = layout.height;
    setHeight(layout.height);
  }
  return { height, slide, pages: { ref, onLayout }, style: { transform: [{ translateY }] } };
}
