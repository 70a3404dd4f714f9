// What plug-ins take from the package of the window's width.

export { viewportStore as store } from '@/post';
export { ifViewportMatches, withViewportMatch } from '@/post/viewport';
