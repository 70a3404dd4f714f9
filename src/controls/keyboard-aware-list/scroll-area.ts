import { createContext, createRef } from 'react';
import type { View } from 'react-native';
import { afterTouch, createListeners, type Place } from '@/platform/device';
import { getRevealingTop, isInSight, type Span } from './row-range';
import type { RowWindow } from './row-window';
import { sheetCover } from './sheet-cover';

/** How much of a list's ends is covered by bars. */
export interface Insets {
  readonly topInset: number;
  readonly bottomInset: number;
}

interface VisiblePart extends Span, Insets {
  /** Of what stands above the first row. */
  readonly headerHeight: number;
}

type Box = Pick<View, 'getBoundingClientRect'>;

const nothing = () => {};

/** What a list scrolls: its own rows, and the lists inside them. */
export function createScrollArea(
  rowWindow: RowWindow,
  insets: Insets,
  scrollTo: (top: number, isAnimated: boolean) => void,
) {
  let visible: VisiblePart = { ...rowWindow.getVisiblePart(), headerHeight: 0, ...insets };
  let isTouched = false;
  /** From the start of the list. */
  let touched: Place | undefined;
  const listeners = new Set<() => void>();
  const touches = createListeners<number>();
  const growths = createListeners();
  const shifts = createListeners<number>();
  const start = createRef<View>();
  const frame = createRef<View>();
  return {
    /** Stands at the top of everything that is scrolled. */
    start,
    /** Stands around it. */
    frame,
    /** The part on the screen, from there. */
    getVisiblePart: () => visible,
    /** Where the list's own rows stand, below what is above the first. */
    getRows: rowWindow.getPositions,
    /** To be called whenever another part is visible. */
    change(change: Partial<VisiblePart>) {
      visible = { ...visible, ...change };
      const { top, height, headerHeight } = visible;
      rowWindow.setVisiblePart({ top: top - headerHeight, height });
      for (const listener of listeners) listener();
    },
    /** To be called when a row has got another height. */
    grow: growths.call,
    onGrowth: (listener: () => void) => growths.add(listener).remove,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** Scrolls no further than it takes to see a part. */
    reveal(part: Span) {
      const { top, height, topInset, bottomInset } = visible;
      const uncovered = { top: top + topInset, height: height - topInset - bottomInset };
      scrollTo(getRevealingTop(part, uncovered) - topInset, false);
    },
    /** How far down the window the part begins and ends that no bar or sheet covers. */
    getUncovered() {
      const { top, bottom } = frame.current!.getBoundingClientRect();
      const { height, topInset, bottomInset } = visible;
      const sheetTop = bottom - sheetCover.getHeight();
      return { top: top + topInset, bottom: Math.min(top + height - bottomInset, sheetTop) };
    },
    /** Scrolls down by a distance; what moves only after a touch slides. */
    scrollBy(distance: number, isAfterTouch: boolean) {
      const [outer, inner] = [frame, start].map(
        (view) => view.current!.getBoundingClientRect().top,
      );
      scrollTo(outer - inner + distance, isAfterTouch);
      if (isAfterTouch) shifts.call(distance);
    },
    isInSight(view: Box): boolean {
      const { top, height } = view.getBoundingClientRect();
      const origin = start.current!.getBoundingClientRect().top;
      return isInSight({ top: top - origin, height }, visible);
    },
    /** Tells how far the list scrolls by itself after a touch. */
    onShift: (listener: (distance: number) => void) => shifts.add(listener).remove,
    /** To be called when a finger touches anything in the list, with where in the window. */
    touch({ x, y }: Place) {
      isTouched = true;
      const { left, top } = start.current!.getBoundingClientRect();
      touched = { x: x - left, y: y - top };
      afterTouch(() => {
        isTouched = false;
      });
      touches.call(y);
    },
    /** What was touched last, from the start of the list. */
    getTouchedPlace: () => touched,
    onTouch: (listener: (y: number) => void) => touches.add(listener).remove,
    /** As `afterTouch`, but only a finger on the list is waited for; tells whether one was. */
    afterTouch(run: (hasWaited: boolean) => void) {
      if (isTouched) return afterTouch(() => run(true));
      run(false);
      return nothing;
    },
  };
}

export type ScrollArea = ReturnType<typeof createScrollArea>;

export const ScrollAreaContext = createContext<ScrollArea | undefined>(undefined);

/**
 * A block gets another height by being selected, or by ceasing to be: where things stand is known
 * when the rows have been measured, with the next frame. Gives the way to call it off.
 */
export function afterMeasuring(run: () => void): () => void {
  let frame = requestAnimationFrame(() => {
    frame = requestAnimationFrame(run);
  });
  return () => cancelAnimationFrame(frame);
}
