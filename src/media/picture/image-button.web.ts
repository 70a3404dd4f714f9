/** Browsers know no pictures that can be pressed. */
export const imageButton = 'button';
