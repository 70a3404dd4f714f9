/** The lines of the text view are higher there than those of other texts. */
export const getNumberMargin = (_hasOwnSize: boolean): number => 3;
