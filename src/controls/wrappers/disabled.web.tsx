import { View } from 'react-native';
import { DisabledContext, type DisabledProps } from './disabled-context';

/** In a browser, what is inside may ask for touches again, and the Tab key finds its texts. */
const DisabledView = ({ label, children }: DisabledProps) => (
  <DisabledContext value={true}>
    <View aria-label={label} role="group">
      <div inert style={{ display: 'flex', flexDirection: 'column' }}>
        {children}
      </div>
    </View>
  </DisabledContext>
);

export const Disabled = Object.assign(DisabledView, { Context: DisabledContext });
