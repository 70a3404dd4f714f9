/** The first line stands a little lower in the text view there. */
export const getNumberMargin = (hasOwnSize: boolean): number => (hasOwnSize ? 3 : 2);
