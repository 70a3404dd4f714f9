import { useRef } from 'react';
import { type BlurEvent, View } from 'react-native';
import { createHigherOrderComponent, useTimer } from '@/platform';

interface FocusHolder {
  handleFocusOutside?(event: BlurEvent): void;
}

/** Calls the component's `handleFocusOutside` when the focus leaves everything inside it. */
export const withFocusOutside = createHigherOrderComponent(
  (Component) => (props) => {
    const holder = useRef<FocusHolder>(null);
    const timer = useTimer();
    return (
      <View
        onBlur={(event) => {
          // Where the focus goes is known a moment later.
          timer.start(() => holder.current?.handleFocusOutside?.(event));
        }}
        onFocus={timer.stop}
      >
        <Component {...props} ref={holder} />
      </View>
    );
  },
  'withFocusOutside',
);
