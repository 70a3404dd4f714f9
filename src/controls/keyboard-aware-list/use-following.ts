import { useContext, useLayoutEffect, useRef } from 'react';
import { isTextFocused } from '@/platform/device';
import { getCaret } from './caret';
import { follow, type Happening, type Known, type Sight, type Stretch } from './in-sight';
import { type FollowedControl, type ScrollArea, ScrollAreaContext } from './scroll-area';
import { sheetCover } from './sheet-cover';
import { useHold } from './still-touch';

/** Half a line of text. */
const halfLine = 24;

/** Where the caret is, as far as can be known on a phone: a finger has put it there. */
function getTouchedLine(area: ScrollArea, open: Stretch): Stretch | undefined {
  const touched = area.getTouchedPlace();
  if (!touched || !isTextFocused()) return undefined;
  const y = touched.y + area.start.current!.getBoundingClientRect().top;
  // Later on, somebody may have written on from there.
  const isKnown = area.isTouched() || (y > open.top && y < open.bottom);
  return isKnown ? { top: y - halfLine, bottom: y } : undefined;
}

function getSight(area: ScrollArea, isByTouch: boolean): Omit<Sight, 'remaining'> {
  const open = area.getUncovered();
  const scrolled = area.getScrolled();
  return {
    open,
    caret: getCaret(area.frame.current!) ?? getTouchedLine(area, open),
    // Of those in the same reach, what has come last matters most.
    controls: [...area.controls]
      .reverse()
      .map(({ view, getReach, touch }) => {
        const { top, bottom } = view.current!.getBoundingClientRect();
        return { top, bottom, reach: getReach(isByTouch && touch === area.getTouchedPlace()) };
      })
      .sort((one, other) => other.reach - one.reach),
    scrolled,
    room: Math.max(0, -scrolled),
    isTouched: area.isTouched(),
  };
}

/** Has a list scroll by itself where that has to be: the folder's README tells when. */
export function useFollowing(area: ScrollArea): void {
  // It ends with the views that it measures.
  useLayoutEffect(() => {
    let known: Known = { isLeft: false };
    let frame: number | undefined;
    const due = new Set<Happening>();
    /** What a touched list hasn't scrolled for yet. */
    let isPostponed = false;

    /** Where the list was last, and where it was going by itself. */
    let seen = area.getScrolled();
    let own: readonly number[] = [];
    /** Where it is sliding to, until it is there. */
    let goal: number | undefined;

    function isScrolledByHand(): boolean {
      const last = seen;
      seen = area.getScrolled();
      const isOwn = seen > Math.min(...own) - 1 && seen < Math.max(...own) + 1;
      return Math.abs(seen - last) > 1 && !isOwn;
    }
    function look(happening: Happening, slides = false, isByTouch = false) {
      const sight = getSight(area, isByTouch);
      const remaining = Math.round((goal ?? sight.scrolled) - sight.scrolled);
      const outcome = follow(known, happening, { ...sight, remaining });
      known = outcome.known;
      const { scrollBy } = outcome;
      // Also to stay, where it would slide on.
      if (scrollBy || remaining) area.scrollBy(scrollBy, slides || scrollBy === remaining);
    }
    function lookAtAll() {
      frame = undefined;
      // First comes what somebody wants.
      if (isScrolledByHand()) {
        goal = undefined;
        look('scrolled');
      }
      if (goal !== undefined && Math.abs(goal - seen) < 1) goal = undefined;
      for (const happening of due) {
        const isSheet = happening === 'covered' || happening === 'uncovered';
        look(happening, isSheet, !isSheet && area.isTouched());
      }
      isPostponed ||= due.size > 0 && area.isTouched();
      due.clear();
    }
    function lookSoon() {
      // By then all has been drawn that belongs together.
      frame ??= requestAnimationFrame(lookAtAll);
    }
    const stopListening = [
      area.onScroll(({ top, slides }) => {
        own = [area.getScrolled(), top];
        goal = slides ? top : undefined;
      }),
      area.onTouch(() => {
        goal = undefined;
      }),
      area.subscribe(lookSoon),
      area.onHappening((happening) => {
        due.add(happening);
        lookSoon();
      }),
      area.onRelease(() => {
        if (isPostponed) look('resized', true, true);
        isPostponed = false;
      }),
      sheetCover.subscribe(() => area.tell(sheetCover.getHeight() ? 'covered' : 'uncovered')),
    ];
    return () => {
      if (frame !== undefined) cancelAnimationFrame(frame);
      for (const stop of stopListening) stop();
    };
  }, [area]);
}

/**
 * Properties for the view of controls that go with what is edited: the list scrolls there, too, as far as
 * they are in reach, and keeps them under the finger that presses them.
 */
export function useControlsInSight(getReach: FollowedControl['getReach']) {
  const held = useHold();
  const view = held.ref;
  const area = useContext(ScrollAreaContext);
  useLayoutEffect(() => {
    if (!area) return;
    const control = {
      view,
      getReach,
      touch: area.isTouched() ? area.getTouchedPlace() : undefined,
    };
    area.controls.add(control);
    area.tell('resized');
    return () => void area.controls.delete(control);
  }, [area, getReach, view]);
  return held;
}

/**
 * For what stands at the edited block alone. The list shows that when it becomes the edited one, when it
 * has another position, and when `occasion` is followed by another.
 */
export function useBlockInSight(position: number, occasion: unknown): void {
  const area = useContext(ScrollAreaContext);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each is a reason to look.
  useLayoutEffect(() => area?.tell('chosen'), [area, occasion]);
  const known = useRef(position);
  useLayoutEffect(() => {
    if (position !== known.current) area?.tell('moved');
    known.current = position;
  }, [area, position]);
}
