/** Each of the columns keeps at least this share, in percent. */
export const WIDTH_CONSTRAINT_PERCENTAGE = 15;

export const clampMediaWidth = (width: number): number =>
  Math.min(100 - WIDTH_CONSTRAINT_PERCENTAGE, Math.max(WIDTH_CONSTRAINT_PERCENTAGE, width));
