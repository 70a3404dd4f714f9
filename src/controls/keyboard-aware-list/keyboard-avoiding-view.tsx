import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  type KeyboardEvent,
  LayoutAnimation,
  Platform,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { onKeyboard } from '@/platform/device';

export interface KeyboardAvoidingViewProps extends ViewProps {
  readonly children?: ReactNode;
}

/** A browser moves by its own means, which the phone kit doesn't know. */
const moveIn = (duration: number) =>
  Platform.select({
    web: {
      transitionProperty: 'padding-bottom',
      transitionDuration: `${duration}ms`,
      transitionTimingFunction: 'ease-out',
    } as ViewStyle,
  });

/** Keeps its content above the keyboard. Android makes room by itself: there this is a plain view. */
export function KeyboardAvoidingView({ style, ...view }: KeyboardAvoidingViewProps) {
  const frame = useRef<View>(null);
  const [{ covered, duration }, setKeyboard] = useState({ covered: 0, duration: 0 });

  useEffect(() => {
    // Only iOS tells of a keyboard before it comes.
    const subscription = onKeyboard('keyboardWillChangeFrame', (event: KeyboardEvent) => {
      const { duration, easing, endCoordinates } = event;
      frame.current?.measureInWindow((_x, y, _width, height) => {
        if (duration) LayoutAnimation.configureNext({ duration, update: { type: easing } });
        setKeyboard({ covered: Math.max(0, y + height - endCoordinates.screenY), duration });
      });
    });
    return () => subscription.remove();
  }, []);

  return (
    <View ref={frame} {...view} style={[style, { paddingBottom: covered }, moveIn(duration)]} />
  );
}
