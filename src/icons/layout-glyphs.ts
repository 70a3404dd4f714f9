/*
 * Builds small pictures from numbers: the pen's helpers turn corners and measures into strings of
 * SVG path data, and `draw` or `cut` joins the strings of a picture into one path on 24 units.
 * `draw` keeps overlaps filled, while `cut` makes every second layer a hole. Pictures laid out on
 * 20 units pass through `inset`, which shifts the view to centre them. The elements are made once,
 * when the module loads, and then shared.
 */
import {
  arc,
  bar,
  box,
  type Corner,
  cut,
  disc,
  draw,
  frame,
  inset,
  line,
  lineOf,
  loop,
  post,
  ring,
  shape,
} from './pen';

/** A solid square, in which `cut` leaves windows. */
const area = box(4, 4, 16, 16, 2);

/**
 * Gives path data, not a glyph, so that it can be a part of `draw`. The 0.75 is half the pen's
 * line of 1.5 and has to follow it, or the arms no longer cross at `x` and `y`.
 */
const plusAt = (x: number, y: number) => bar(x - 2.5, y - 0.75, 5) + post(x - 0.75, y - 2.5, 5);
/**
 * The flat ends reach past the 2.25, so the cross takes up about 3.05 on each side of its middle.
 * In `tableRowDelete` it fills 6.95 to 13.05 of the room between the lines, which is 6.5 to 13.5.
 */
const crossAt = (x: number, y: number) =>
  lineOf(2.25, [x - 2.25, y - 2.25], [x + 2.25, y + 2.25]) +
  lineOf(2.25, [x - 2.25, y + 2.25], [x + 2.25, y - 2.25]);

/**
 * Even corners are the tips and odd ones the sharp notches. As y grows downwards, -90 puts the
 * first tip straight up: corner 0 is (12, 3.75), corner 1 about (14.29, 9.34). The lower tips
 * reach only 7.08 below the middle, and 12.5 instead of 12 makes up for part of that.
 */
const star: readonly Corner[] = Array.from({ length: 10 }, (_, index) => {
  const radius = index % 2 ? 3.9 : 8.75;
  const angle = ((index * 36 - 90) * Math.PI) / 180;
  return [12 + radius * Math.cos(angle), 12.5 + radius * Math.sin(angle), index % 2 ? 0 : 0.4];
});

/**
 * Shapes list their corners clockwise, as `box` does; one turned around would cancel a line it
 * crosses in `draw`. Lines inside a frame end within its outline: in `tableRowAfter` the bar runs
 * from 1.5 to 18.5, the frame from 1 to 19. Windows in `cut` must not overlap, or they fill up
 * again. Those of `footer` end at 13, which leaves a solid band down to 20.
 */
export const layoutGlyphs = {
  alignNone: draw(bar(4, 4.5, 16), box(4, 8.5, 16, 7), bar(4, 18, 16)),
  caption: draw(frame(4, 4, 16, 16), bar(7, 15, 4), bar(13, 15, 4)),
  capturePhoto: draw(
    loop(
      [3.75, 7.25, 1.25],
      [7.75, 7.25],
      [9.25, 5],
      [14.75, 5],
      [16.25, 7.25],
      [20.25, 7.25, 1.25],
      [20.25, 18.5, 1.25],
      [3.75, 18.5, 1.25],
    ),
    ring(12, 12.75, 3.75),
  ),
  captureVideo: draw(frame(3, 6.5, 12.5, 11), shape([16.75, 12], [21, 8.25], [21, 15.75])),
  color: draw(loop([12, 5], [21, 19.5, 5.3], [3, 19.5, 5.3])),
  desktop: draw(frame(4.5, 5.5, 15, 11), bar(2.5, 17.5, 19)),
  footer: cut(area, box(6, 6, 3.5, 7), box(11, 6, 7, 7)),
  fullscreen: draw(
    line([4.75, 9], [4.75, 4.75], [9, 4.75]),
    line([15, 4.75], [19.25, 4.75], [19.25, 9]),
    line([19.25, 15], [19.25, 19.25], [15, 19.25]),
    line([9, 19.25], [4.75, 19.25], [4.75, 15]),
  ),
  globe: draw(
    ring(12, 12, 8.75),
    bar(5, 7.25, 14),
    bar(4, 11.25, 16),
    bar(5, 15.25, 14),
    arc(17.25, 12, 9.25, 121, 239),
    arc(6.75, 12, 9.25, -59, 59),
  ),
  header: cut(area, box(6, 11, 3.5, 7), box(11, 11, 7, 7)),
  justifyCenter: draw(post(11.25, 4, 16), box(7, 8, 10, 8)),
  justifyLeft: draw(post(4, 4, 16), box(7.5, 8, 9, 8)),
  justifyRight: draw(box(7.5, 8, 9, 8), post(18.5, 4, 16)),
  justifySpaceBetween: draw(post(4, 4, 16), box(10, 10, 4, 4), post(18.5, 4, 16)),
  justifyStretch: draw(post(4, 4, 16), box(7, 8, 10, 8), post(18.5, 4, 16)),
  layout: draw(frame(4, 4, 16, 16), bar(4.5, 8.5, 15), post(9, 9, 10.5)),
  media: draw(
    frame(4, 4, 16, 16),
    shape([7.5, 6.75], [11.5, 9.25], [7.5, 11.75]),
    line([5, 17], [9.25, 13.5], [12, 15.5], [15.5, 11.75], [19, 14.75]),
  ),
  mobile: draw(frame(6.5, 3, 11, 18), bar(10.25, 16.75, 3.5)),
  positionCenter: draw(bar(4, 4.5, 16), box(7.5, 8.5, 9, 7), bar(4, 18, 16)),
  positionLeft: draw(bar(4, 4.5, 9), box(4, 8.5, 9, 7), bar(4, 18, 9)),
  positionRight: draw(bar(11, 4.5, 9), box(11, 8.5, 9, 7), bar(11, 18, 9)),
  pullLeft: draw(box(4, 7, 8.5, 10, 1), bar(14.5, 8.75, 5.5), bar(14.5, 13.75, 5.5)),
  pullRight: draw(bar(4, 8.75, 5.5), bar(4, 13.75, 5.5), box(11.5, 7, 8.5, 10, 1)),
  shadow: draw(frame(4, 4, 12.5, 12.5), line([18.5, 8.5], [18.5, 18.5, 1.25], [8.5, 18.5])),
  sidebar: cut(area, box(6, 6, 12, 3), box(10.5, 10.5, 7.5, 7.5)),
  starEmpty: draw(loop(...star)),
  starFilled: draw(loop(...star), shape(...star)),
  stretchFullWidth: draw(box(3, 5.5, 18, 8.5), bar(8, 17, 8)),
  stretchWide: draw(bar(8, 4.5, 8), box(4, 8.5, 16, 7), bar(8, 18, 8)),
  styles: draw(ring(12, 12, 8.75), shape([4, 4, 8], [12, 4], [12, 20], [4, 20, 8])),
  table: draw(frame(3, 5, 18, 14), bar(3.5, 11.25, 17), post(11.25, 5.5, 13)),
  tableColumnAfter: inset(
    draw(
      frame(1, 2, 18, 16),
      post(7, 2.5, 15),
      bar(1.5, 6.75, 6),
      bar(1.5, 11.75, 6),
      plusAt(13.25, 10),
    ),
  ),
  tableColumnBefore: inset(
    draw(
      frame(1, 2, 18, 16),
      post(11.5, 2.5, 15),
      bar(12.5, 6.75, 6),
      bar(12.5, 11.75, 6),
      plusAt(6.75, 10),
    ),
  ),
  tableColumnDelete: inset(
    draw(frame(1, 2, 18, 16), post(4.75, 2.5, 15), post(13.75, 2.5, 15), crossAt(10, 10)),
  ),
  tableRowAfter: inset(
    draw(
      frame(1, 2, 18, 16),
      bar(1.5, 7, 17),
      post(6.5, 2.5, 5),
      post(12, 2.5, 5),
      plusAt(10, 12.75),
    ),
  ),
  tableRowBefore: inset(
    draw(
      frame(1, 2, 18, 16),
      bar(1.5, 11.5, 17),
      post(6.5, 12.5, 5),
      post(12, 12.5, 5),
      plusAt(10, 7.25),
    ),
  ),
  tableRowDelete: inset(
    draw(frame(1, 2, 18, 16), bar(1.5, 5, 17), bar(1.5, 13.5, 17), crossAt(10, 10)),
  ),
  tablet: draw(frame(4.5, 3, 15, 18), bar(10, 16.75, 4)),
  corvana: inset(
    cut(
      disc(10, 10, 9),
      disc(10, 10, 8),
      disc(10, 10, 7),
      lineOf(2, [10, 6], [6, 6, 4], [6, 14, 4], [14, 14, 4], [14, 10]),
      disc(13, 7, 1.25),
    ),
  ),
} as const;

/** Pictures for where the content stands in a block that is higher than it. */
export const verticalAlignmentGlyphs = {
  top: draw(bar(4, 4, 16), box(9, 4, 6, 12)),
  center: draw(bar(4, 11.25, 16), box(9, 5, 6, 14)),
  bottom: draw(bar(4, 18.5, 16), box(9, 8, 6, 12)),
  stretch: draw(bar(4, 4, 16), box(10, 4, 4, 16), bar(4, 18.5, 16)),
  spaceBetween: draw(box(7, 4, 10, 4), bar(4, 11.25, 16), box(7, 16, 10, 4)),
} as const;
