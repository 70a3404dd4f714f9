import { View } from 'react-native';
import type { DisabledProps } from './disabled';

/** In a browser, what is inside may ask for touches again, and the Tab key finds its texts. */
export const Disabled = ({ label, children }: DisabledProps) => (
  <View aria-label={label} role="group">
    <div inert style={{ display: 'flex', flexDirection: 'column' }}>
      {children}
    </div>
  </View>
);
