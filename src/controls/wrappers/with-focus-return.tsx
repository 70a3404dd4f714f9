import { useLayoutEffect } from 'react';
import { View } from 'react-native';
import { createHigherOrderComponent, type Wrapper } from '@/platform';
import { borrowKeyboard } from '@/platform/device';

interface FocusReturnOptions {
  readonly onFocusReturn?: () => void;
}

const wrapWith = ({ onFocusReturn }: FocusReturnOptions): Wrapper =>
  createHigherOrderComponent(
    (Component) => (props) => {
      useLayoutEffect(() => {
        const giveBack = borrowKeyboard();
        return () => {
          giveBack();
          onFocusReturn?.();
        };
      }, []);
      return (
        <View>
          <Component {...props} />
        </View>
      );
    },
    'withFocusReturn',
  );

type Component = Parameters<Wrapper>[0];

/**
 * Gives the text that was written in its focus back when the component goes. Takes a component, or
 * options and then the component.
 */
export function withFocusReturn(component: Component): Component;
export function withFocusReturn(options: FocusReturnOptions): Wrapper;
export function withFocusReturn(given: Component | FocusReturnOptions): Component | Wrapper {
  // What `memo` and `forwardRef` make is a record.
  const isComponent = typeof given === 'function' || '$$typeof' in given;
  return isComponent ? wrapWith({})(given as Component) : wrapWith(given);
}
