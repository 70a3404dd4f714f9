import { useSyncExternalStore } from 'react';
import { Appearance } from 'react-native';
import { createListeners } from './subscription';

export type ColorScheme = 'light' | 'dark';

let schemeOfHost: ColorScheme | undefined;
const listeners = createListeners();

/** Sets the host's choice, which goes before the phone's own; `undefined` takes it back. */
export function setPreferredColorScheme(scheme: ColorScheme | undefined): void {
  schemeOfHost = scheme;
  listeners.call();
}

const getPreferredColorScheme = (): ColorScheme =>
  schemeOfHost ?? (Appearance.getColorScheme() === 'dark' ? 'dark' : 'light');

function subscribe(listener: () => void): () => void {
  const subscriptions = [listeners.add(listener), Appearance.addChangeListener(listener)];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}

export const usePreferredColorScheme = (): ColorScheme =>
  useSyncExternalStore(subscribe, getPreferredColorScheme);
