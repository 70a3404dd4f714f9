import { type ReactNode, useEffect, useRef, useState } from 'react';
import { View, type ViewProps, type ViewStyle } from 'react-native';
import { onKeyboard } from '@/platform/device';
import { followKeyboard } from '../motion/layout-animation';

export interface KeyboardAvoidingViewProps extends ViewProps {
  readonly children?: ReactNode;
}

interface Covered {
  readonly covered: number;
  readonly motion?: ViewStyle;
}

/** Keeps its content above the keyboard. Android makes room by itself: there this is a plain view. */
export function KeyboardAvoidingView({ style, ...view }: KeyboardAvoidingViewProps) {
  const frame = useRef<View>(null);
  const [{ covered, motion }, setKeyboard] = useState<Covered>({ covered: 0 });

  useEffect(() => {
    // Only iOS tells of a keyboard before it comes.
    const subscription = onKeyboard('keyboardWillChangeFrame', (event) => {
      frame.current?.measureInWindow((_x, y, _width, height) => {
        const covered = Math.max(0, y + height - event.endCoordinates.screenY);
        setKeyboard({ covered, motion: followKeyboard(event) });
      });
    });
    return () => subscription.remove();
  }, []);

  return <View ref={frame} {...view} style={[style, { paddingBottom: covered }, motion]} />;
}
