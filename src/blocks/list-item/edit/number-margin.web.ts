/** The text view that a browser plays has higher lines than other texts. */
export const getNumberMargin = (_hasOwnSize: boolean): number => 3;
