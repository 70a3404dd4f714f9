import { createContext, type RefObject } from 'react';
import type { View } from 'react-native';
import type { Span } from './row-range';

/** What the lists inside a list are scrolled by. */
export interface ScrollArea {
  /** Stands at the top of everything that is scrolled. */
  readonly start: RefObject<View | null>;
  /** The part that is visible, from there. */
  getVisiblePart(): Span;
  /** Calls back whenever it has changed. */
  subscribe(listener: () => void): () => void;
}

export const ScrollAreaContext = createContext<ScrollArea | undefined>(undefined);
