import { useContext, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { isTextFocused } from '@/platform/device';
import { getCaret } from './reveal-caret';
import { afterMeasuring, type ScrollArea, ScrollAreaContext } from './scroll-area';
import { sheetCover } from './sheet-cover';

/** Of the text above the controls, its last line should be seen with them. */
const lineHeight = 48;
/** Between what is shown and the edge. */
const distance = 8;

/**
 * How far out of sight controls may be for the list to scroll there. Those that have appeared because
 * of a touch may have to stay there: the finger may touch the same thing again, and should find it
 * where it was.
 */
export type GetReach = (isNewByTouch: boolean) => number;

/** Where the caret is, as far as can be known: a finger has put it there. */
function getTouchedLine(area: ScrollArea) {
  const touched = area.getTouchedPlace();
  if (!touched) return;
  const y = touched.y + area.start.current!.getBoundingClientRect().top;
  const { top, bottom } = area.getUncovered();
  return y > top && y < bottom && { top: y - lineHeight / 2, bottom: y };
}

/**
 * How far the list has to scroll down to show controls, and the caret in any case: they stand under a
 * text that may be higher than the screen.
 */
function getHiddenPart(area: ScrollArea, controls: View): number {
  const { top, bottom } = area.getUncovered();
  const place = controls.getBoundingClientRect();
  const lastLine = { top: place.top - lineHeight, bottom: place.top };
  const line = (isTextFocused() && (getCaret() ?? getTouchedLine(area))) || lastLine;
  const toLine = line.bottom + distance - bottom;
  const toControls = place.bottom + distance - bottom;
  const furthest = line.top - distance - top;
  const needed = toControls > furthest ? toLine : toControls;
  return Math.min(Math.max(needed, 0), furthest);
}

/**
 * How far the list has to scroll when what is above the controls has moved them down it by `growth`.
 * Settings in a sheet can make that lower, too: controls that stood right above the sheet stay there,
 * and others come there before they leave the screen.
 */
function getShift(area: ScrollArea, controls: View, growth: number): number {
  if (sheetCover.getHeight()) {
    const { top, bottom } = area.getUncovered();
    const place = controls.getBoundingClientRect();
    const toSheet = place.bottom + distance - bottom;
    const furthest = place.top - lineHeight - distance - top;
    const hasStoodThere = Math.abs(toSheet - growth) < 1;
    if (toSheet < 0 && (hasStoodThere || furthest < 0)) return Math.min(toSheet, furthest);
  }
  return getHiddenPart(area, controls);
}

/**
 * For controls that stand under the edited text, or under a picture: the list shows them, too, when
 * they appear, when the keyboard comes, and while what is above them grows. Who scrolls away from
 * them is left alone, until `occasion` is another one.
 */
export function useControlsInSight(getReach: GetReach, occasion?: unknown) {
  const controls = useRef<View>(null);
  const area = useContext(ScrollAreaContext);
  const show = useRef<() => void>(undefined);
  const shownAt = useRef(occasion);
  useEffect(() => {
    if (!area) return;
    /** The last touch is the one that made them appear. */
    let isNew = true;
    /** Nobody has scrolled away from them. */
    let isWanted = true;
    /** How far down the list they stood when last looked at. */
    let top = Number.NaN;
    /** They wait to be looked at. */
    let isDue = true;
    /** How far they were out of sight when last looked at. */
    let distanceAway = 0;
    let { height, top: scrolled } = area.getVisiblePart();
    let callOff = afterMeasuring(lookSoon);

    const getStart = () => area.start.current!.getBoundingClientRect().top;
    const getTop = () => controls.current!.getBoundingClientRect().top - getStart();
    /** They have moved with what is above them, and not just because they were sliding when last seen. */
    function haveMoved(scrolledBy: number) {
      const movedBy = Math.abs(getTop() - top);
      return movedBy > 0 && movedBy >= scrolledBy;
    }
    function look(isAfterTouch: boolean) {
      const formerTop = top;
      top = getTop();
      isDue = false;
      const hidden = isWanted ? getShift(area!, controls.current!, top - formerTop) : 0;
      distanceAway = Math.abs(hidden);
      if (hidden && distanceAway < getReach(isNew && isAfterTouch))
        area!.scrollBy(hidden, isAfterTouch);
    }
    function lookSoon() {
      callOff();
      isDue = true;
      callOff = area!.afterTouch(look);
    }
    show.current = () => {
      isWanted = true;
      lookSoon();
    };
    const stopListening = [
      area.onTouch(() => {
        isNew = false;
      }),
      area.onGrowth(() => {
        if (isWanted) lookSoon();
      }),
      sheetCover.subscribe(() => {
        callOff();
        if (!sheetCover.getHeight()) return;
        // Whoever changes a block wants to see it, however far they had scrolled.
        isWanted = true;
        isDue = true;
        callOff = afterMeasuring(() => look(true));
      }),
      area.subscribe(() => {
        const part = area.getVisiblePart();
        const scrolledBy = Math.abs(part.top - scrolled);
        scrolled = part.top;
        if (part.height !== height) {
          height = part.height;
          const before = getStart();
          // The caret goes first. If all has to move for it, it moves but once.
          queueMicrotask(() => {
            if (!controls.current) return;
            if (getStart() === before) lookSoon();
            else look(false);
          });
          return;
        }
        // What has grown is looked at in a moment.
        if (!isWanted || !(isDue || haveMoved(scrolledBy))) {
          const before = distanceAway;
          distanceAway = Math.abs(getHiddenPart(area, controls.current!));
          if (distanceAway < 1) isWanted = true;
          else if (distanceAway > before) isWanted = false;
        }
      }),
    ];
    return () => {
      callOff();
      for (const stop of stopListening) stop();
    };
  }, [area, getReach]);
  useEffect(() => {
    if (occasion === shownAt.current) return;
    shownAt.current = occasion;
    return afterMeasuring(() => show.current?.());
  }, [occasion]);
  return controls;
}
