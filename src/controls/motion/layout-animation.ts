import { LayoutAnimation } from 'react-native';
import { isMotionReduced } from './ease-out';

/** Eases the next change of layout, and fades what appears or disappears with it: on iPhones alone. */
export function performLayoutAnimation(duration = 300): void {
  if (!isMotionReduced())
    LayoutAnimation.configureNext(LayoutAnimation.create(duration, 'easeInEaseOut', 'opacity'));
}
