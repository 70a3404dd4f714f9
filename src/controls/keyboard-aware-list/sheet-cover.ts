import { createListeners } from '@/platform/device';

/** Milliseconds after which a sheet has its height: while its pages are measured it has others. */
const rest = 100;

const listeners = createListeners();
let timer: ReturnType<typeof setTimeout>;
/** In points, from the lower end of the window. */
let height = 0;

function change(newHeight: number): void {
  if (newHeight === height) return;
  height = newHeight;
  listeners.call();
}

/**
 * How much a sheet covers whose settings change what is selected in the list: that should be seen
 * above the sheet.
 */
export const sheetCover = {
  getHeight: () => height,
  /** Takes the height of a higher page; for a lower one nothing has to move back. */
  grow(newHeight: number): void {
    clearTimeout(timer);
    timer = setTimeout(() => change(Math.max(height, newHeight)), rest);
  },
  end(): void {
    clearTimeout(timer);
    change(0);
  },
  subscribe: (listener: () => void) => listeners.add(listener).remove,
};
