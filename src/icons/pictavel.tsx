import { glyphs } from './glyphs';
import { SVG } from './svg';

const { pages, posts, refresh, search } = glyphs;

/** The pictures of what can be linked to, as other software knows them. */
export const Pictavel = {
  /** An empty picture, which keeps the place of one free. */
  empty: <SVG viewBox="0 0 24 24" />,
  pages,
  posts,
  refresh,
  search,
} as const;
