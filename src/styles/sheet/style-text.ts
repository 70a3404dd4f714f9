/** CSS that may stand in the markup of a `style` element: nothing in it can end the element. */
export const toStyleText = (css: string): string => css.replaceAll('</', '<\\/');
