import { useSyncExternalStore } from 'react';
import { Platform } from 'react-native';
import { createListeners } from './subscription';

export type Phone = 'ios' | 'android';

/** A browser can play either phone. */
let phone: Phone = Platform.OS === 'ios' ? 'ios' : 'android';
const listeners = createListeners();

export const getPhone = (): Phone => phone;
export const isIOS = (): boolean => phone === 'ios';
export const isAndroid = (): boolean => phone === 'android';

/** Makes the browser the one phone or the other, for the reference host and tests. */
export function choosePhone(chosen: Phone): void {
  phone = chosen;
  listeners.call();
}

const subscribe = (listener: () => void) => listeners.add(listener).remove;

/** The phone, for a view that is drawn anew when another one is chosen. */
export const usePhone = (): Phone => useSyncExternalStore(subscribe, getPhone);

/**
 * Names of the phone's fonts. An iPhone doesn't know "serif" and "monospace", and would take the
 * font of its buttons.
 */
export const fonts = Platform.select({
  ios: { serif: 'ui-serif', monospace: 'Menlo' },
  default: { serif: 'serif', monospace: 'monospace' },
});
