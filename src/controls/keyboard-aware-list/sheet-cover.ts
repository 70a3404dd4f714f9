import { useEffect } from 'react';
import { createListeners } from '@/platform/device';

/** Milliseconds after which a sheet has its height: while its pages are measured it has others. */
const rest = 100;

const listeners = createListeners();
let height = 0;

function change(newHeight: number): void {
  if (newHeight === height) return;
  height = newHeight;
  listeners.call();
}

/** How much of the window's lower end a sheet covers that is about something in a list. */
export const sheetCover = {
  getHeight: () => height,
  subscribe: (listener: () => void) => listeners.add(listener).remove,
};

/** Tells lists how high the sheet is; 0 while they needn't know. */
export function useSheetCover(sheetHeight: number): void {
  const isCovering = sheetHeight > 0;
  useEffect(() => (isCovering ? () => change(0) : undefined), [isCovering]);
  useEffect(() => {
    if (!sheetHeight) return;
    const timer = setTimeout(change, rest, sheetHeight);
    return () => clearTimeout(timer);
  }, [sheetHeight]);
}
