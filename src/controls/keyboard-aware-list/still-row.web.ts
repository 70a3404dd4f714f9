import { useLayoutEffect } from 'react';
import type { ScrollViewProps } from 'react-native';
import { afterTouch, onTouch } from '@/platform/device';
import type { StillRowOptions } from './still-row';

/**
 * Browsers keep the text with the focus still, or else what stands at the top of the screen. A finger
 * has touched another text before that has the focus: then it is the list that stays still.
 */
export function useStillRow({ scrollView }: StillRowOptions): ScrollViewProps {
  useLayoutEffect(() => {
    const { style } = scrollView.current!.getScrollableNode() as HTMLElement;
    const release = () => {
      style.overflowAnchor = '';
    };
    const subscription = onTouch(() => {
      style.overflowAnchor = 'none';
      afterTouch(release);
    });
    return () => subscription.remove();
  }, [scrollView]);
  return {};
}
