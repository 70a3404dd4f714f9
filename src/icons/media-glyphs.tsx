import { actionGlyphs } from './action-glyphs';
import { arc, cut, disc, draw, lineOf, loopOf, shape } from './pen';
import { Path, SVG } from './svg';

/** A circle about the middle of 30 units. */
const ringOf = (thickness: number) =>
  loopOf(thickness, [4, 4, 11], [26, 4, 11], [26, 26, 11], [4, 26, 11]);

/** Glyphs that are laid over pictures and films. */
export const mediaGlyphs = {
  /**
   * The mark on the part of a picture that always has to be seen. It shows on light and on dark
   * pictures.
   */
  focalPoint: (
    <SVG viewBox="0 0 30 30">
      <Path d={ringOf(6)} fill="#fff" />
      <Path d={ringOf(2)} fill="#0087be" />
    </SVG>
  ),
  /** The film shows through its triangle. */
  play: cut(disc(12, 12, 10), shape([10, 7.5], [16, 12], [10, 16.5])),
  retry: actionGlyphs.refresh,
  /** A wrench and a screwdriver. */
  tools: draw(
    arc(17, 7, 3.25, -20, 290),
    lineOf(2.75, [4.5, 19.5], [15, 9]),
    lineOf(1.75, [4, 4], [13, 13]),
    lineOf(4.5, [13.5, 13.5], [20, 20]),
  ),
} as const;
