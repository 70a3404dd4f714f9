import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import type { ScrollView, View, ViewStyle } from 'react-native';
import { getKeyboardHeight, isTextFocused } from '@/platform/device';
import { isMotionReduced } from '../motion/ease-out';
import type { OwnScroll, ScrollArea } from './scroll-area';
import { sheetCover } from './sheet-cover';

/** Milliseconds after which a list has slid to its place, and a keyboard has gone. */
const rest = 300;

/** In points. */
interface Rooms {
  /** Above everything. */
  readonly above: number;
  /** The least height of what is below that: what it lacks is room below the last row. */
  readonly least: number;
}

const none: Rooms = { above: 0, least: 0 };

function scroll(
  area: ScrollArea,
  view: RefObject<ScrollView | null>,
  { above }: Rooms,
  { top, slides }: OwnScroll,
) {
  // Farther away, rows are drawn on the way, and stop it when they turn out higher than they counted.
  const isNear = Math.abs(top - area.getScrolled()) < area.getVisiblePart().height;
  const animated = slides && isNear && !isMotionReduced();
  view.current?.scrollTo({ y: above + top, animated });
  // The view tells of it only later, and rows may be measured until then.
  if (!animated) area.change({ top });
}

/**
 * Scrolls a list wherever it wants to be, also beyond its ends: there it gets room, which goes as soon
 * as nobody can see that. Gives the style for what is scrolled; `end` stands at its end.
 */
export function useScrolling(
  area: ScrollArea,
  scrollView: RefObject<ScrollView | null>,
  end: RefObject<View | null>,
): ViewStyle {
  const [rooms, setRooms] = useState(none);
  const latest = useRef(rooms);
  /** Waits for its room. */
  const due = useRef<OwnScroll>(undefined);

  useLayoutEffect(() => {
    latest.current = rooms;
    area.change({ room: rooms.above });
    if (due.current) scroll(area, scrollView, rooms, due.current);
    due.current = undefined;
  }, [area, rooms, scrollView]);

  // It ends with the views that it measures.
  useLayoutEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    /** Where the list has been touched, or has scrolled to by itself since then. */
    let ownTop = 0;
    /** Nothing below its end has to stay under a finger. */
    let isFree = false;
    const getEnd = () => area.getTop(end.current!) + end.current!.getBoundingClientRect().height;
    const getBottom = (top = area.getScrolled()) => top + area.getVisiblePart().height;

    function reach(target: OwnScroll, { above, least }: Rooms = latest.current) {
      ownTop = target.top;
      const bottom = getBottom(target.top);
      const next = {
        above: Math.max(above, -target.top),
        least: bottom > getEnd() + 1 ? Math.max(least, bottom) : least,
      };
      const { current } = latest;
      if (next.above !== current.above || next.least !== current.least) {
        due.current = target;
        setRooms(next);
      } else scroll(area, scrollView, current, target);
    }
    /**
     * The end may come nearer, or the keyboard go: all would drop under the finger. Only there, since it
     * draws the list anew.
     */
    function makeRoomBelow() {
      ownTop = area.getScrolled();
      isFree = false;
      const isNearEnd = getEnd() <= getBottom() + area.getVisiblePart().height;
      if (ownTop > 0 && isNearEnd)
        setRooms({ ...latest.current, least: getBottom() + getKeyboardHeight() });
    }
    /** Takes away what isn't seen, or was made for a sheet or keyboard that has gone. */
    function tidy() {
      const { above, least } = latest.current;
      if (area.isTouched() || !(above || least)) return;
      const top = area.getScrolled();
      if (top < 0) return area.tell('resized');
      const last = Math.max(0, getEnd() - area.getVisiblePart().height);
      // A text stays where one has begun to write.
      const mayMove = isFree && !isTextFocused() && sheetCover.getEdge() === undefined;
      if (mayMove && top > last + 1) return area.scrollBy(last - top, true);
      reach({ top, slides: false }, none);
    }
    function tidyLater() {
      clearTimeout(timer);
      timer = setTimeout(tidy, rest);
    }
    /** Room made for a touch can't be scrolled into, or each pull would make more. */
    function keepOutOfRoom() {
      const least = getBottom(ownTop);
      if (area.getScrolled() > ownTop + 1 && latest.current.least > least)
        setRooms({ ...latest.current, least });
    }
    const stopListening = [
      area.onScroll((target) => {
        // It has to stop, and needs no room for that.
        if (target.top === area.getScrolled())
          return scroll(area, scrollView, latest.current, target);
        isFree ||= !area.isTouched();
        reach(target);
      }),
      area.onHappening((happening) => {
        if (happening === 'touched') makeRoomBelow();
        if (happening === 'released') tidyLater();
      }),
      area.subscribe(keepOutOfRoom),
      area.subscribe(tidyLater),
    ];
    return () => {
      clearTimeout(timer);
      for (const stop of stopListening) stop();
    };
  }, [area, end, scrollView]);
  const { above, least } = rooms;
  return {
    minHeight: above + least,
    // Rows that are laid out elsewhere would have the list scroll along.
    ...(above && { transform: [{ translateY: above }], paddingBottom: above }),
  };
}
