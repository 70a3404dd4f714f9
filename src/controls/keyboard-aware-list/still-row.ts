import { type RefObject, useEffect, useState } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';
import { getFocusedField, isAndroid, isTextFocused } from '@/platform/device';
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
  const [isWriting, setWriting] = useState(false);
  useEffect(
    () =>
      area.onHappening(() => {
        const isFocused = isTextFocused() || getFocusedField() !== null;
        setWriting(isAndroid() && isFocused && !area.isTouched());
      }),
    [area],
  );
  return {
    maintainVisibleContentPosition: { minIndexForVisible: findFirst() },
    // By this, Android shows the caret, but also all of a text that gets the focus: that would jump.
    scrollsChildToFocus: isWriting,
  };
}
