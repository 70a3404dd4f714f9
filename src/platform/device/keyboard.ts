import { Keyboard, type KeyboardEventListener, type KeyboardEventName } from 'react-native';
import type { Subscription } from './subscription';

/**
 * Calls the listener for an event of the keyboard. Android has only those that end in "DidShow" and
 * "DidHide".
 */
export const onKeyboard = (
  event: KeyboardEventName,
  listener: KeyboardEventListener,
): Subscription => Keyboard.addListener(event, listener);

/** Hides the keyboard of a text input. The host's text view isn't one: see `blurFocusedText`. */
export const dismissKeyboard = (): void => Keyboard.dismiss();
