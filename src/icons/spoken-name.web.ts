/** Drawings are elements of the page, which know nothing of the phone kit's names. */
export const getSpokenName = (name?: string): object =>
  name ? { role: 'img', 'aria-label': name } : { 'aria-hidden': true };
