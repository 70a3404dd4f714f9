import { useSyncExternalStore } from 'react';
import { Platform } from 'react-native';
import { createListeners } from './subscription';

export type Phone = 'ios' | 'android';

/** A browser can be either phone. */
let phone: Phone = Platform.OS === 'ios' ? 'ios' : 'android';
const listeners = createListeners();

export const getPhone = (): Phone => phone;
export const isIOS = (): boolean => phone === 'ios';
export const isAndroid = (): boolean => phone === 'android';

/** For the reference host and tests: which phone the browser is from now on. */
export function choosePhone(chosen: Phone): void {
  phone = chosen;
  listeners.call();
}

const subscribe = (listener: () => void) => listeners.add(listener).remove;

/** The phone, for views that look different on each. */
export const usePhone = (): Phone => useSyncExternalStore(subscribe, getPhone);

/** An iPhone has no fonts of the usual names, and would take that of its buttons. */
export const fonts = Platform.select({
  ios: { serif: 'ui-serif', monospace: 'Menlo' },
  default: { serif: 'serif', monospace: 'monospace' },
});
