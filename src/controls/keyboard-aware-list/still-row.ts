import type { RefObject } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';

export interface StillRowOptions {
  readonly scrollView: RefObject<ScrollView | null>;
  /** The position of the current row among what the scroll view draws; 0 if that is out of sight. */
  readonly findCurrent: () => number;
}

/**
 * Properties for a scroll view that scrolls along when something above gets another height: the
 * current row stays where it is, or else what stands at the top of the screen.
 */
export const useStillRow = ({ findCurrent }: StillRowOptions): ScrollViewProps => ({
  maintainVisibleContentPosition: { minIndexForVisible: findCurrent() },
});
