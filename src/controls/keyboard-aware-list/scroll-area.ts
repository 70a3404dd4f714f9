import { createContext, createRef } from 'react';
import type { View } from 'react-native';
import type { Span } from './row-range';
import type { RowWindow } from './row-window';

interface VisiblePart extends Span {
  /** Of what stands above the first row. */
  readonly headerHeight: number;
}

/** What a list scrolls: its own rows, and the lists inside them. */
export function createScrollArea(rowWindow: RowWindow) {
  let visible: VisiblePart = { ...rowWindow.getVisiblePart(), headerHeight: 0 };
  const listeners = new Set<() => void>();
  return {
    /** Stands at the top of everything that is scrolled. */
    start: createRef<View>(),
    /** The part on the screen, from there. */
    getVisiblePart: () => visible,
    /** To be called whenever another part is visible. */
    change(change: Partial<VisiblePart>) {
      visible = { ...visible, ...change };
      const { top, height, headerHeight } = visible;
      rowWindow.setVisiblePart({ top: top - headerHeight, height });
      for (const listener of listeners) listener();
    },
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

export type ScrollArea = ReturnType<typeof createScrollArea>;

export const ScrollAreaContext = createContext<ScrollArea | undefined>(undefined);
