import { LayoutAnimation, type View } from 'react-native';

/** To be called before a block gets lower: what is below it moves up smoothly. */
export const easeShrinking = (_block: View | HTMLElement, duration: number): void =>
  LayoutAnimation.configureNext({ duration, update: { type: 'easeOut' } });
