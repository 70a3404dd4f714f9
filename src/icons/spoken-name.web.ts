/**
 * Properties that name a drawing. In a browser these are attributes of an element, and not those of
 * the phone kit.
 */
export const getSpokenName = (name?: string): object =>
  name ? { role: 'img', 'aria-label': name } : { 'aria-hidden': true };
