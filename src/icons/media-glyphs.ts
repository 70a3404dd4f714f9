import { arc, cut, disc, draw, lineOf, shape } from './pen';

/** What is laid over pictures and films. */
export const mediaGlyphs = {
  /** The film shows through its triangle. */
  play: cut(disc(12, 12, 10), shape([10, 7.5], [16, 12], [10, 16.5])),
  retry: draw(arc(12, 12, 7.5, -10, 285), shape([13, 1.75], [13, 7.75], [17.25, 4.75])),
  /** A wrench and a screwdriver. */
  tools: draw(
    arc(17, 7, 3.25, -20, 290),
    lineOf(2.75, [4.5, 19.5], [15, 9]),
    lineOf(1.75, [4, 4], [13, 13]),
    lineOf(4.5, [13.5, 13.5], [20, 20]),
  ),
} as const;
