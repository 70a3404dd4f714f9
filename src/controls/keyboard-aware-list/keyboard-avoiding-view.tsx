import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Dimensions, type LayoutChangeEvent, View, type ViewProps } from 'react-native';
import { isIOS, useKeyboardSpace } from '@/platform/device';

interface KeyboardAvoidingViewProps extends ViewProps {
  readonly ref?: Ref<View>;
}

/** Keeps its content above the keyboard. Android makes room by itself: there this is a plain view. */
export function KeyboardAvoidingView({ ref, style, onLayout, ...view }: KeyboardAvoidingViewProps) {
  const frame = useRef<View>(null);
  useImperativeHandle(ref, () => frame.current!, []);
  const { height, motion } = useKeyboardSpace();
  /** Between its lower edge and the window's. Known beforehand, so that it moves at once. */
  const [distance, setDistance] = useState(0);

  function measure(event: LayoutChangeEvent) {
    const { bottom } = frame.current!.getBoundingClientRect();
    setDistance(Math.round(Dimensions.get('window').height - bottom));
    onLayout?.(event);
  }
  const paddingBottom = isIOS() ? Math.max(0, height - distance) : 0;
  return (
    <View ref={frame} {...view} onLayout={measure} style={[style, { paddingBottom }, motion]} />
  );
}
