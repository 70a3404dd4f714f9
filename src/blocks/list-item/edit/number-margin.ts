/** The margin that brings the number of an item to the height of its text's first line. */
export const getNumberMargin = (_hasOwnSize: boolean): number => 0;
