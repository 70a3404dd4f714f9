import { type KeyboardEvent, LayoutAnimation, type ViewStyle } from 'react-native';

/**
 * Has the next change of layout take as long as the keyboard's movement, along the same curve. A
 * browser can't do that for all views: those concerned get the style that it gives there.
 */
export function moveWithKeyboard({ duration, easing }: KeyboardEvent): ViewStyle | undefined {
  if (duration) LayoutAnimation.configureNext({ duration, update: { type: easing } });
  return undefined;
}
