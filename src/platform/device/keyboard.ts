import { Keyboard, type KeyboardEventListener, type KeyboardEventName } from 'react-native';
import type { Subscription } from './subscription';

/** Android tells only of a keyboard that has been shown or hidden, iOS also before. */
export const onKeyboard = (
  event: KeyboardEventName,
  listener: KeyboardEventListener,
): Subscription => Keyboard.addListener(event, listener);

/** For text inputs. The host's text view isn't one: `blurFocusedText` takes the keyboard from it. */
export const dismissKeyboard = (): void => Keyboard.dismiss();
