import type { ScrollView } from 'react-native';
import { type AnimatedRef, scrollTo } from 'react-native-reanimated';

/** A worklet. Scrolls a list on from where it is. */
export function scrollBy(list: AnimatedRef<ScrollView>, top: number, distance: number): void {
  'worklet';
  scrollTo(list, 0, top + distance, false);
}
