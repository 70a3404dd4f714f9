import { useState } from 'react';
import type { LayoutChangeEvent, ViewStyle } from 'react-native';
import { isAndroid } from '@/platform/device';

/**
 * Android takes the keyboard's room from the window of a sheet all at once, and the sheet would leap. By this, what
 * stands in the window stays as high as that was. Tells how much has been `taken`.
 */
export function useSteadyWindow() {
  const [{ height, taken }, setSize] = useState({ width: 0, height: 0, taken: 0 });
  function onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
    setSize((known) => {
      const isTurned = layout.width !== known.width;
      const height = isTurned ? layout.height : Math.max(layout.height, known.height);
      return { width: layout.width, height, taken: height - layout.height };
    });
  }
  const style: ViewStyle = { flexBasis: height, flexShrink: 0 };
  return isAndroid() ? { taken, onLayout, style } : { taken };
}
