import { useSyncExternalStore } from 'react';
import { Dimensions, type KeyboardEvent, type ViewStyle } from 'react-native';
import { onKeyboard } from './keyboard';
import { moveWithKeyboard } from './keyboard-motion';
import { isIOS } from './phone';
import { createListeners } from './subscription';

export interface KeyboardSpace {
  /** How much of the window's lower end the keyboard covers or, on iOS, is about to cover. */
  readonly height: number;
  /**
   * Style for a view whose padding or greatest height depends on `height`: it then moves as the
   * keyboard does.
   */
  readonly motion?: ViewStyle;
}

let space: KeyboardSpace = { height: 0 };
const listeners = createListeners();

function getHeight({ endCoordinates: { height, screenY } }: KeyboardEvent): number {
  // An iPhone's keyboard keeps its height while it leaves, and moves below the window.
  return isIOS() ? Math.min(height, Dimensions.get('window').height - screenY) : height;
}

function follow(event: KeyboardEvent): void {
  const height = Math.max(0, getHeight(event));
  if (height === space.height) return;
  space = { height, motion: moveWithKeyboard(event) };
  listeners.call();
}

// Only iOS tells of a keyboard before it comes.
for (const name of ['keyboardWillChangeFrame', 'keyboardDidShow', 'keyboardDidHide'] as const)
  onKeyboard(name, follow);

/** For what happens only now and then. */
export const getKeyboardHeight = (): number => space.height;

const subscribe = (listener: () => void) => listeners.add(listener).remove;

/**
 * The room that the keyboard takes. A change draws the view at once, so that it keeps up with the
 * keyboard.
 */
export const useKeyboardSpace = (): KeyboardSpace => useSyncExternalStore(subscribe, () => space);
