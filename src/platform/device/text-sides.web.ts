// The phone kit's types don't know what a browser calls them.
export const lineStart = 'start' as 'left';
export const lineEnd = 'end' as 'right';
