/*
 * Gathers glyphs from several sources under the names by which they are looked up: some are drawn
 * with the pen, one is shared with the social logos and one is a packaged mark scaled to 100
 * units. The drawings keep view boxes of different sizes, so their coordinates can't be moved from
 * one to another unchanged. `VantrelLogo` is called as a plain function while the module loads,
 * outside any rendering, so a hook in it would fail.
 */
import loom from '@iconify-icons/simple-icons/loom';
import { markOn } from './mark';
import { box, disc, draw, frame, frameOf, lineOf, loop, post, shape } from './pen';
import { socialLogos } from './social-logos';
import { Path, SVG } from './svg';
import { VantrelLogo } from './vantrel-logo';

/**
 * Shared by two glyphs whose parts run from 6 to 18, so that their ends lie within the frame's
 * lines at 5.5 to 7 and 17 to 18.5. The solid column of `GridColumnIcon` covers 11 to 16.5, just
 * the stretch between the outer sides of the two posts in `GridIcon`: change one and the other has
 * to follow.
 */
const grid = frame(3.5, 5.5, 17, 13);

/** A row of columns, drawn twice as large as other glyphs. `edges` are the lines between them. */
const gridOf = (...edges: readonly number[]) => (
  <SVG viewBox="0 0 48 48">
    <Path d={frameOf(2, 7, 12, 34, 24) + edges.map((x) => box(x, 13, 2, 22)).join('')} />
  </SVG>
);

/** The letters "RC", with a sign for films in the R. */
const monogram =
  shape(
    [3, 3],
    [13, 3, 5],
    [13, 12.75, 4.5],
    [11, 12.75],
    [13.75, 18],
    [9.75, 18],
    [7.25, 12.75],
    [6.5, 12.75],
    [6.5, 18],
    [3, 18],
  ) +
  shape([6.5, 5.5], [10.5, 7.9], [6.5, 10.3]) +
  lineOf(3.5, [26, 4.75], [16, 4.75, 5.75], [16, 16.25, 5.75], [26, 16.25]);

/** Glyphs for the blocks and services that plug-ins bring. */
export const pluginGlyphs = {
  contactCard: draw(
    frame(4, 4, 16, 16),
    disc(12, 9.75, 2.5),
    shape([7, 19], [7, 13.75, 3.5], [17, 13.75, 3.5], [17, 19]),
  ),
  envelope: socialLogos.MailIcon,
  GridColumnIcon: draw(grid, box(11, 6, 5.5, 12)),
  GridIcon: draw(grid, post(11, 6, 12), post(15, 6, 12)),
  GridVariationIcon1: gridOf(),
  GridVariationIcon2: gridOf(23),
  GridVariationIcon3: gridOf(18, 28),
  GridVariationIcon4: gridOf(15, 23, 31),
  handset: draw(
    loop(
      [4.75, 4.75, 1.25],
      [8.9, 4.75, 0.5],
      [10.25, 9, 0.5],
      [8, 11, 0.5],
      [9.75, 14.25, 4],
      [13, 16, 0.5],
      [15, 13.75, 0.5],
      [19.25, 15.1, 0.5],
      [19.25, 19.25, 1.25],
      [4.75, 19.25, 12.5],
    ),
  ),
  LoomIcon: markOn(100, loom),
  mapPin: draw(
    loop([12, 20.25, 0.5], [5.75, 13, 5], [5.75, 3.75, 6.25], [18.25, 3.75, 6.25], [18.25, 13, 5]),
    disc(12, 10, 2),
  ),
  ReelcasterIcon: (
    <SVG height="21" viewBox="0 0 29 21" width="29">
      <Path d={monogram} fillRule="evenodd" />
    </SVG>
  ),
  SmartFrameIcon: (
    <SVG viewBox="0 0 20.7 17">
      <Path d={frameOf(1.3, 3.1, 3.25, 14.5, 10.5, 1.25)} transform="rotate(-8 10.35 8.5)" />
    </SVG>
  ),
  story: draw(
    'M17 5a2 2 0 0 1 2 2v13a2 2 0 0 1-2 2h-7a2 2 0 0 1-2-2h9z',
    'M13 4H5a2 2 0 0 1 2-2h6a2 2 0 0 1 2 2v12a2 2 0 0 1-2 2z',
    'M7 16h8a2 2 0 0 1-2 2H7a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2z',
  ),
  tiles: draw(
    frameOf(2, 3, 3, 8, 10),
    frameOf(2, 3, 15, 8, 6),
    frameOf(2, 13, 3, 8, 6),
    frameOf(2, 13, 11, 8, 10),
  ),
  /** The logo of the plug-in itself, in its own green. */
  VantrelLogo: VantrelLogo({}),
} as const;
