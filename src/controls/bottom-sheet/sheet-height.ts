import { Dimensions } from 'react-native';

/** No sheet is wider, also on a tablet. */
export const widestSheet = 512;

/** How wide a sheet is in the present window. */
export const getWidth = (): number => Math.min(Dimensions.get('window').width, widestSheet);

export interface SheetSurroundings {
  readonly window: { readonly width: number; readonly height: number };
  /** What the keyboard, the status bar, the sheet's header and the screen's lower edge take up. */
  readonly keyboard: number;
  readonly statusBar: number;
  readonly header: number;
  readonly bottomInset: number;
}

/** How high the body of a sheet may get: it leaves something of the post in sight. */
export function getHighestBody(surroundings: SheetSurroundings): number {
  const { window, keyboard, statusBar, header, bottomInset } = surroundings;
  const aboveKeyboard = 0.95 * (window.height - keyboard - statusBar - header);
  const isLandscape = window.width > window.height;
  const share = isLandscape
    ? 0.96 * window.height - header
    : 0.59 * window.height - bottomInset - header;
  return Math.min(share, aboveKeyboard);
}
