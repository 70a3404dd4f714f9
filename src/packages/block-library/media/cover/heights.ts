/** The limits of the minimum height, in its unit. */
export const COVER_MIN_HEIGHT = 50;
export const COVER_MAX_HEIGHT = 1000;
/** Shown for a cover that has none. */
export const COVER_DEFAULT_HEIGHT = 300;
