/**
 * The margin above the number of an item, because the text view of iOS sets the first line a little
 * lower.
 */
export const getNumberMargin = (hasOwnSize: boolean): number => (hasOwnSize ? 3 : 2);
