import { useLayoutEffect } from 'react';
import { type EdgeInsets, useSafeAreaInsets } from 'react-native-safe-area-context';
import { createListeners, type Subscription } from './subscription';

let insets: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };
const listeners = createListeners<EdgeInsets>();

/** How far notches and bars reach into the editor's root view. */
export const getRootInsets = (): EdgeInsets => insets;

export const onRootInsetsChange = (listener: (insets: EdgeInsets) => void): Subscription =>
  listeners.add(listener);

/** Keeps them up to date; stands directly in the root view. */
export function RootInsetsReporter(): null {
  const { top, right, bottom, left } = useSafeAreaInsets();
  useLayoutEffect(() => {
    insets = { top, right, bottom, left };
    listeners.call(insets);
  }, [top, right, bottom, left]);
  return null;
}
