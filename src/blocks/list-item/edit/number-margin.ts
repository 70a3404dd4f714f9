/** What sets the number of an item beside the first line of its text. */
export const getNumberMargin = (_hasOwnSize: boolean): number => 0;
