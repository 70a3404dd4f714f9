import { useEffect, useRef } from 'react';
import { type BlurEvent, View } from 'react-native';
import { createHigherOrderComponent } from '@/platform';

interface FocusHolder {
  handleFocusOutside?(event: BlurEvent): void;
}

/** Calls the component's `handleFocusOutside` when the focus leaves everything inside it. */
export const withFocusOutside = createHigherOrderComponent(
  (Component) => (props) => {
    const holder = useRef<FocusHolder>(null);
    const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
    useEffect(() => () => clearTimeout(timer.current), []);
    return (
      <View
        onBlur={(event) => {
          // Where the focus goes is known a moment later.
          timer.current = setTimeout(() => holder.current?.handleFocusOutside?.(event));
        }}
        onFocus={() => clearTimeout(timer.current)}
      >
        <Component {...props} ref={holder} />
      </View>
    );
  },
  'withFocusOutside',
);
