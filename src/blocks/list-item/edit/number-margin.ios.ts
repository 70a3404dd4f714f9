/** The text view of iOS sets the first line a little lower. */
export const getNumberMargin = (hasOwnSize: boolean): number => (hasOwnSize ? 3 : 2);
