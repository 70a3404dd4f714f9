/** A preformatted text for an element that takes a line feed for a blank. */
export const breakLines = (html = ''): string => html.replace(/\n/g, '<br>');
