import type { KeyboardEvent, ViewStyle } from 'react-native';

const curves: Readonly<Record<KeyboardEvent['easing'], string>> = {
  easeIn: 'ease-in',
  easeInEaseOut: 'ease-in-out',
  easeOut: 'ease-out',
  keyboard: 'ease-out',
  linear: 'linear',
};

export const moveWithKeyboard = ({ duration, easing }: KeyboardEvent): ViewStyle =>
  ({
    transitionProperty: 'padding-bottom, max-height',
    transitionDuration: `${duration}ms`,
    transitionTimingFunction: curves[easing],
  }) as ViewStyle;
