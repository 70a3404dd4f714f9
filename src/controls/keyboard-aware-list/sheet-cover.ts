import { useEffect } from 'react';
import { createListeners } from '@/platform/device';

/** Milliseconds after which a sheet has its height: while its pages are measured it has others. */
const rest = 100;

const listeners = createListeners();
let edge: number | undefined;

function change(newEdge?: number): void {
  edge = newEdge;
  listeners.call();
}

/** The sheet that is about something in a list. */
export const sheetCover = {
  /** How far down in the window its upper edge is; nothing while there is no such sheet. */
  getEdge: () => edge,
  subscribe: (listener: () => void) => listeners.add(listener).remove,
};

/** Tells lists where the upper edge of a sheet is, now and whenever that is drawn anew. */
export function useSheetCover(isCovering: boolean, getEdge: () => number): void {
  useEffect(() => (isCovering ? () => change() : undefined), [isCovering]);
  useEffect(() => {
    if (!isCovering) return;
    const timer = setTimeout(() => change(getEdge()), rest);
    return () => clearTimeout(timer);
  });
}
