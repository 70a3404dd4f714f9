import { actionGlyphs } from './action-glyphs';
import { blockGlyphs } from './block-glyphs';
import { layoutGlyphs } from './layout-glyphs';
import { cut, disc, draw, frame, ring, shape } from './pen';
import { textGlyphs } from './text-glyphs';

/** All glyphs by name. Views take the element itself: `icon={glyphs.undo}`. */
export const glyphs = { ...textGlyphs, ...blockGlyphs, ...actionGlyphs, ...layoutGlyphs } as const;

export type GlyphName = keyof typeof glyphs;

/** Of networks whose content can be embedded. */
export const logos = {
  facebook: cut(
    disc(12, 12, 8.75),
    shape(
      [15.25, 6],
      [15.25, 8.25],
      [13.25, 8.25, 0.75],
      [13.25, 10.75],
      [15.25, 10.75],
      [14.75, 13.25],
      [13.25, 13.25],
      [13.25, 20.5],
      [10.75, 20.5],
      [10.75, 13.25],
      [8.75, 13.25],
      [8.75, 10.75],
      [10.75, 10.75],
      [10.75, 6, 2.5],
    ),
  ),
  instagram: draw(frame(3.5, 3.5, 17, 17, 4.75), ring(12, 12, 4.25), disc(16.5, 7.5, 1)),
} as const;
