import type { ReactNode } from 'react';
import { View } from 'react-native';

export interface DisabledProps {
  /** What a screen reader says of the content; absent, it says nothing. */
  readonly label?: string;
  readonly children?: ReactNode;
}

/** Shows what is in it and lets nobody reach it: no finger, no key, no screen reader's tap. */
export const Disabled = ({ label, children }: DisabledProps) => (
  <View accessibilityLabel={label} accessible={Boolean(label)} pointerEvents="none">
    <View accessibilityElementsHidden importantForAccessibility="no-hide-descendants">
      {children}
    </View>
  </View>
);
