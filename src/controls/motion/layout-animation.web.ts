/** A browser animates what a style names, so there is nothing to prepare for the next layout. */
export const performLayoutAnimation = (_duration?: number): void => {};
