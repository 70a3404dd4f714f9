import { type RefObject, useEffect, useState } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';
import { afterTouch } from '@/platform/device';

export interface StillRowOptions {
  readonly scrollView: RefObject<ScrollView | null>;
  readonly currentKey?: string | null;
  /** The position of the current row among what the scroll view draws; 0 if that is out of sight. */
  readonly findCurrent: () => number;
}

/** In milliseconds: by then, everything around a new current row has taken its place. */
const settlingTime = 300;

/**
 * Properties for a scroll view that scrolls along when something above gets another height: what is
 * being read stays where it is, and a row that has just become the current one.
 */
export function useStillRow({ currentKey, findCurrent }: StillRowOptions): ScrollViewProps {
  const [settledKey, setSettledKey] = useState(currentKey);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const callOff = afterTouch(() => {
      timer = setTimeout(() => setSettledKey(currentKey), settlingTime);
    });
    return () => {
      callOff();
      clearTimeout(timer);
    };
  }, [currentKey]);
  const minIndexForVisible = settledKey === currentKey ? 0 : findCurrent();
  return { maintainVisibleContentPosition: { minIndexForVisible } };
}
