/**
 * The margin above the number of an item, because the text view that a browser plays has higher
 * lines than other texts.
 */
export const getNumberMargin = (_hasOwnSize: boolean): number => 3;
