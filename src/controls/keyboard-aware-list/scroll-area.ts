import { createContext, createRef } from 'react';
import type { View } from 'react-native';
import { createListeners } from '@/platform/device';
import { getRevealingTop, isInSight, type Span } from './row-range';
import type { RowWindow } from './row-window';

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

/** What a list scrolls: its own rows, and the lists inside them. */
export function createScrollArea(
  rowWindow: RowWindow,
  insets: Insets,
  scrollTo: (top: number) => void,
) {
  let visible: VisiblePart = { ...rowWindow.getVisiblePart(), headerHeight: 0, ...insets };
  const listeners = new Set<() => void>();
  const touches = createListeners<number>();
  return {
    /** To be called when a finger touches anything in the list, with how far down the window. */
    touch: touches.call,
    onTouch: touches.add,
    /** Stands at the top of everything that is scrolled. */
    start: createRef<View>(),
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
    /** Scrolls no further than it takes to see a part. */
    reveal(part: Span) {
      const { top, height, topInset, bottomInset } = visible;
      const uncovered = { top: top + topInset, height: height - topInset - bottomInset };
      scrollTo(getRevealingTop(part, uncovered) - topInset);
    },
    isInSight(view: Box): boolean {
      const { top, height } = view.getBoundingClientRect();
      const start = this.start.current!.getBoundingClientRect();
      return isInSight({ top: top - start.top, height }, visible);
    },
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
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
