import type { ScrollView } from 'react-native';
import type { AnimatedRef } from 'react-native-reanimated';

/** The browser may just be making up for rows above that turned out higher: it knows best where it is. */
export const scrollBy = (list: AnimatedRef<ScrollView>, _top: number, distance: number): void =>
  list.current?.getScrollableNode().scrollBy(0, distance);
