import { useLayoutEffect } from 'react';
import { isAndroid, isTextFocused } from '@/platform/device';
import { onContentResized } from './content-height';
import { follow, type Happening, type Known, type Sight } from './follow';
import type { ScrollArea } from './scroll-area';
import { sheetCover } from './sheet-cover';

/** Half a line of text. */
const halfLine = 16;

function getSight(area: ScrollArea, isByTouch: boolean): Sight {
  const touched = isTextFocused() ? area.getTouchedY() : undefined;
  return {
    open: area.getUncovered(),
    lowestTouch: area.getLowestTouch(),
    caret:
      touched === undefined ? undefined : { top: touched - halfLine, bottom: touched + halfLine },
    controls: Array.from(area.controls, ({ view, getReach, touch }) => {
      const { top, bottom } = view.current!.getBoundingClientRect();
      return { top, bottom, reach: getReach(isByTouch && touch === area.getTouchedPlace()) };
    }),
    scrolled: area.getScrolled(),
    isTouched: area.isTouched(),
  };
}

/** Has a list scroll by itself where that has to be: the folder's README tells when. */
export function useFollowing(area: ScrollArea): void {
  // It ends with the views that it measures.
  useLayoutEffect(() => {
    const scrolled = area.getScrolled();
    let known: Known = { scrolled, goal: scrolled };
    let formerHeight = area.getVisiblePart().height;
    let frame: number | undefined;
    const due = new Set<Happening>();

    function look() {
      frame = undefined;
      const isByTouch = area.isTouched() || due.has('released');
      const outcome = follow(known, due, getSight(area, isByTouch));
      due.clear();
      known = outcome.known;
      if (outcome.scroll) area.scrollBy(outcome.scroll.by, outcome.scroll.slides);
    }
    function lookSoon() {
      // By then all has been drawn that belongs together.
      frame ??= requestAnimationFrame(look);
    }
    function lookNow() {
      // What else has happened is drawn with it.
      if (frame !== undefined) return;
      due.add('resized');
      look();
    }
    const stopListening = [
      onContentResized(area.start.current!, lookNow),
      area.onScroll(({ top }) => {
        known = { ...known, goal: top };
      }),
      area.subscribe(() => {
        const { height } = area.getVisiblePart();
        const isResized = height !== formerHeight;
        formerHeight = height;
        // When its keyboard comes or goes, Android slides to the whole text that has the focus.
        if (isResized && isAndroid() && known.goal === known.scrolled) area.scrollBy(0, false);
        lookSoon();
      }),
      area.onHappening((happening) => {
        due.add(happening);
        lookSoon();
      }),
      sheetCover.subscribe(() =>
        area.tell(sheetCover.getEdge() === undefined ? 'uncovered' : 'covered'),
      ),
    ];
    return () => {
      if (frame !== undefined) cancelAnimationFrame(frame);
      for (const stop of stopListening) stop();
    };
  }, [area]);
}
