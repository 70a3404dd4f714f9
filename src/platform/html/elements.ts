const voidElements = new Set(
  `area base basefont bgsound br col embed frame hr img input keygen link meta param source track
  wbr`.split(/\s+/),
);
const lineFeedEaters = new Set(['listing', 'pre', 'textarea']);

/** Whether the element has neither content nor an end tag. */
export const isVoidElement = (name: string): boolean => voidElements.has(name);

/**
 * What to write between an element's start tag and its content: readers drop a line feed that
 * directly follows some start tags, so a text that begins with one needs another.
 */
export const lineFeedBefore = (content: string, name: string): string =>
  // The name first: looking into a text that is still being joined copies it, at every depth.
  lineFeedEaters.has(name) && content.startsWith('\n') ? '\n' : '';
