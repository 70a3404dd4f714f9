import { useContext, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { isTextFocused } from '@/platform/device';
import { getCaret } from './reveal-caret';
import { afterMeasuring, type ScrollArea, ScrollAreaContext } from './scroll-area';

/** Of the text above the controls, its last line should be seen with them. */
const lineHeight = 48;
/** Between what is shown and the edge. */
const distance = 8;
/** Controls of this height that are wholly out of sight are still near. */
const near = 76;

/** Where the caret is, as far as can be known: a finger has put it there. */
function getTouchedLine(area: ScrollArea) {
  const y = area.getTouchedPlace();
  const { top, bottom } = area.getUncovered();
  return y !== undefined && y > top && y < bottom && { top: y - lineHeight / 2, bottom: y };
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
 * For controls that stand under the edited text, or under a picture: the list shows them, too, when
 * they appear, when the keyboard comes, and while what is above them grows. Who scrolls away from
 * them is left alone. Those that have moved on to another position stay in reach: whoever moves a
 * block goes on doing so. `isContainer` tells whether what they belong to holds others: who touches it
 * once more, to get at these, should find them where they were.
 */
export function useControlsInSight(position: number, isContainer: () => boolean) {
  const controls = useRef<View>(null);
  const area = useContext(ScrollAreaContext);
  const seenAt = useRef(position);
  useEffect(() => {
    if (!area || position === seenAt.current) return;
    seenAt.current = position;
    return afterMeasuring(() => {
      const start = area.start.current!.getBoundingClientRect();
      const { top, height } = controls.current!.getBoundingClientRect();
      area.reveal({ top: top - start.top - lineHeight, height: height + lineHeight });
    });
  }, [area, position]);
  useEffect(() => {
    if (!area) return;
    /** Nobody has scrolled away from them. */
    let isWanted = true;
    /** How far down the list they stand; nothing while they wait to be looked at. */
    let top: number | undefined;
    let { height } = area.getVisiblePart();
    let callOff = afterMeasuring(lookSoon);

    const getStart = () => area.start.current!.getBoundingClientRect().top;
    const getTop = () => controls.current!.getBoundingClientRect().top - getStart();
    function look(isAfterTouch: boolean) {
      top = getTop();
      const hidden = isWanted ? getHiddenPart(area!, controls.current!) : 0;
      if (hidden && (!isAfterTouch || isTextFocused() || (hidden < near && !isContainer())))
        area!.scrollBy(hidden, isAfterTouch);
    }
    function lookSoon() {
      callOff();
      top = undefined;
      callOff = area!.afterTouch(look);
    }
    const stopListening = [
      area.onGrowth(() => {
        if (isWanted) lookSoon();
      }),
      area.subscribe(() => {
        const part = area.getVisiblePart();
        if (part.height !== height) {
          height = part.height;
          const before = getStart();
          // The caret goes first. If all has to move for it, it moves but once.
          queueMicrotask(() => {
            if (!controls.current) return;
            if (getStart() === before) lookSoon();
            else look(false);
          });
        } else if (!isWanted || top === getTop()) {
          // What has grown is looked at in a moment.
          isWanted = Math.abs(getHiddenPart(area, controls.current!)) < 1;
        }
      }),
    ];
    return () => {
      callOff();
      for (const stop of stopListening) stop();
    };
  }, [area, isContainer]);
  return controls;
}
