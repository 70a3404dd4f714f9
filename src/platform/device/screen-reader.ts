import { AccessibilityInfo } from 'react-native';
import type { Subscription } from './subscription';

export const isScreenReaderEnabled = (): Promise<boolean> =>
  AccessibilityInfo.isScreenReaderEnabled();

export const onScreenReaderChange = (listener: (isEnabled: boolean) => void): Subscription =>
  AccessibilityInfo.addEventListener('screenReaderChanged', listener);

/** Has the screen reader say the text at once. */
export const announce = (text: string): void => AccessibilityInfo.announceForAccessibility(text);
