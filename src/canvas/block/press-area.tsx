import type { ReactNode } from 'react';
import { Pressable } from 'react-native';

export interface PressAreaProps {
  /** Makes the area one element for the screen reader; absent, that reaches what is inside. */
  readonly label?: string;
  readonly onPress: () => void;
  readonly marginHorizontal: number;
  readonly marginVertical: number;
  readonly children: ReactNode;
}

/** Everything in it can be pressed; what is inside goes first. */
export const PressArea = ({
  label,
  onPress,
  marginHorizontal,
  marginVertical,
  children,
}: PressAreaProps) => (
  <Pressable
    accessibilityLabel={label}
    accessibilityRole="button"
    accessible={label !== undefined}
    // What a screen reader touches on an iPhone may be a text, which keeps the touch to itself.
    onAccessibilityTap={onPress}
    onPress={onPress}
    style={{ flex: 1, marginHorizontal, marginVertical }}
  >
    {children}
  </Pressable>
);
