import { type KeyboardEvent, LayoutAnimation, type ViewStyle } from 'react-native';

/**
 * Has the next change of layout run as long as the keyboard moves, and along the same curve. A
 * browser has nothing of that kind: there, the views concerned get this style.
 */
export function moveWithKeyboard({ duration, easing }: KeyboardEvent): ViewStyle | undefined {
  if (duration) LayoutAnimation.configureNext({ duration, update: { type: easing } });
  return undefined;
}
