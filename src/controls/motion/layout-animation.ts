import { LayoutAnimation } from 'react-native';

/** Eases the next change of layout, and fades what appears or disappears with it: on iPhones alone. */
export const performLayoutAnimation = (duration = 300): void =>
  LayoutAnimation.configureNext(LayoutAnimation.create(duration, 'easeInEaseOut', 'opacity'));
