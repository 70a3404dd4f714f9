import type { ViewStyle } from 'react-native';

// A browser animates what a style names, so there is nothing to prepare for the next layout.
export const performLayoutAnimation = (_duration?: number): void => {};

export const heightTransition: ViewStyle | undefined = {
  transitionProperty: 'height',
  transitionDuration: '190ms',
  transitionTimingFunction: 'ease-in-out',
} as ViewStyle;
