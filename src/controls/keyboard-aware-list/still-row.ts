import { type RefObject, useEffect, useReducer } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';
import type { ScrollArea } from './scroll-area';

/**
 * Properties for a scroll view that scrolls along when something above gets another height: its first child
 * in sight stays where it is. Those before the one that `findFirst` gives don't count.
 */
export function useStillRow(
  area: ScrollArea,
  _scrollView: RefObject<ScrollView | null>,
  findFirst: () => number,
): ScrollViewProps {
  const [, draw] = useReducer((count: number) => count + 1, 0);
  useEffect(
    () =>
      area.onHappening((happening) => {
        if (happening === 'touched' || happening === 'released') draw();
      }),
    [area],
  );
  return {
    maintainVisibleContentPosition: { minIndexForVisible: findFirst() },
    // Android scrolls to see all of a text that gets the focus: it would jump under the finger.
    scrollsChildToFocus: !area.isTouched(),
  };
}
