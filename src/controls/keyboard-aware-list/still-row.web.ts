import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';
import type { ScrollArea } from './scroll-area';

/**
 * Does what the scroll view of a phone does: see the phones' form of this file. A browser would keep the
 * text with the focus still, and a finger may have touched another one.
 */
export function useStillRow(
  _area: ScrollArea,
  scrollView: RefObject<ScrollView | null>,
  findFirst: () => number,
): ScrollViewProps {
  const still = useRef<{ readonly row: Element; readonly top: number }>(undefined);
  const latest = useRef(() => {});
  // The first observer is called first: what else scrolls has to find the row in its place.
  const [observer] = useState(() => new ResizeObserver(() => latest.current()));
  useLayoutEffect(() => {
    const list = scrollView.current!.getScrollableNode() as HTMLElement;
    const content = list.firstElementChild!;
    const getTop = (row: Element) =>
      row.getBoundingClientRect().top - content.getBoundingClientRect().top;
    function scrollAlong() {
      const { current } = still;
      const movedBy = current?.row.isConnected ? getTop(current.row) - current.top : 0;
      if (Math.abs(movedBy) > 0.5) list.scrollTop += movedBy;
      const { top } = list.getBoundingClientRect();
      const rows = [...content.children].slice(findFirst());
      const row = rows.find((row) => row.getBoundingClientRect().bottom > top) ?? rows.at(-1)!;
      still.current = { row, top: getTop(row) };
    }
    scrollAlong();
    latest.current = scrollAlong;
    for (const row of content.children) observer.observe(row);
    list.style.overflowAnchor = 'none';
    list.addEventListener('scroll', scrollAlong);
    return () => {
      observer.disconnect();
      list.removeEventListener('scroll', scrollAlong);
    };
  });
  return {};
}
