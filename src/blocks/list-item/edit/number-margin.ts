/** The margin above the number of an item that brings it to the height of its text's first line. */
export const getNumberMargin = (_hasOwnSize: boolean): number => 0;
