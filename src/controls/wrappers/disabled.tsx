import { View } from 'react-native';
import { DisabledContext, type DisabledProps } from './disabled-context';

/** Shows what is in it and lets nobody reach it: no finger, no key, no screen reader's tap. */
const DisabledView = ({ label, children }: DisabledProps) => (
  <DisabledContext value={true}>
    <View accessibilityLabel={label} accessible={Boolean(label)} pointerEvents="none">
      <View accessibilityElementsHidden importantForAccessibility="no-hide-descendants">
        {children}
      </View>
    </View>
  </DisabledContext>
);

export const Disabled = Object.assign(DisabledView, { Context: DisabledContext });
