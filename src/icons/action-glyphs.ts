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

/** A cross of two lines in one outline, so that it can also be cut out. */
function cross(x: number, y: number, reach: number, isUpright = false): string {
  const half = 0.75;
  const corners: readonly Corner[] = [
    [-half, -reach],
    [half, -reach],
    [half, -half],
    [reach, -half],
    [reach, half],
    [half, half],
    [half, reach],
    [-half, reach],
    [-half, half],
    [-reach, half],
    [-reach, -half],
    [-half, -half],
  ];
  const cosine = isUpright ? 1 : Math.SQRT1_2;
  const sine = isUpright ? 0 : Math.SQRT1_2;
  return shape(
    ...corners.map(
      ([dx, dy]): Corner => [x + dx * cosine - dy * sine, y + dx * sine + dy * cosine],
    ),
  );
}
const plus = (x: number, y: number, reach: number) => cross(x, y, reach, true);

/** An arrow up, out of what one is in, with a foot to the side where the text goes on. */
const up = (side: 1 | -1) =>
  draw(
    line([12 - side * 7.25, 9], [12 - side * 3, 4.75], [12 + side * 1.25, 9]),
    line([12 - side * 3, 5], [12 - side * 3, 18, 1.25], [12 + side * 7.5, 18]),
  );

/** An arrow that stands between a container and what is in it. */
const into = (side: 1 | -1) =>
  draw(
    lineOf(2.5, [12 - side * 6.5, 4], [12 - side * 6.5, 15, 1.5], [12 + side * 6.5, 15]),
    lineOf(2.5, [12 + side * 2.5, 10.25], [12 + side * 7.25, 15], [12 + side * 2.5, 19.75]),
  );

const questionMark =
  line(
    [9.75, 10],
    [9.75, 7.5, 2.25],
    [14.25, 7.5, 2.25],
    [14.25, 11.5, 2.25],
    [12, 11.5, 0.5],
    [12, 14],
  ) + box(11.25, 15.25, 1.5, 1.5);

const gear = shape(
  ...Array.from({ length: 32 }, (_, index): Corner => {
    const isOutside = index % 4 > 1;
    // Each of the eight teeth is narrower at its end.
    const side = index % 2 ? 1 : -1;
    const angle =
      (((Math.floor(index / 2) + 1) * 22.5 + side * (isOutside ? 7 : 9)) * Math.PI) / 180;
    const radius = isOutside ? 9 : 6.75;
    return [12 + radius * Math.cos(angle), 12 + radius * Math.sin(angle)];
  }),
);

export const actionGlyphs = {
  arrowDown: draw(post(11.25, 4, 14.5), line([5.75, 12.75], [12, 19], [18.25, 12.75])),
  arrowLeft: draw(bar(5.5, 11.25, 14.5), line([11.25, 5.75], [5, 12], [11.25, 18.25])),
  arrowRight: draw(bar(4, 11.25, 14.5), line([12.75, 5.75], [19, 12], [12.75, 18.25])),
  arrowUp: draw(post(11.25, 5.5, 14.5), line([5.75, 11.25], [12, 5], [18.25, 11.25])),
  cancelCircleFilled: cut(disc(12, 12, 8.5), cross(12, 12, 4.75)),
  check: draw(line([5, 12.25], [9.75, 17], [19, 7.25])),
  clipboard: draw(
    line(
      [8.5, 5.75],
      [5.75, 5.75, 1.25],
      [5.75, 20.25, 1.25],
      [18.25, 20.25, 1.25],
      [18.25, 5.75, 1.25],
      [15.5, 5.75],
    ),
    box(8.5, 3.5, 7, 4.5, 1),
    bar(8.5, 11, 7),
    bar(8.5, 14.75, 5),
  ),
  chevronDown: draw(line([6, 9.25], [12, 15.25], [18, 9.25])),
  chevronLeft: draw(line([15, 6], [9, 12], [15, 18])),
  chevronRight: draw(line([9, 6], [15, 12], [9, 18])),
  chevronUp: draw(line([6, 14.75], [12, 8.75], [18, 14.75])),
  close: draw(cross(12, 12, 9)),
  closeSmall: draw(cross(12, 12, 6)),
  cog: cut(gear, disc(12, 12, 3)),
  dragHandle: draw(
    ...[9, 15].flatMap((x) => [disc(x, 6.5, 1.5), disc(x, 12, 1.5), disc(x, 17.5, 1.5)]),
  ),
  edit: draw(
    loop([15.25, 4.5, 0.5], [18.5, 7.75, 0.5], [9.25, 17], [5.25, 17.75], [6, 13.75]),
    bar(12, 18.5, 8),
  ),
  external: draw(
    line([11, 5.75], [5.75, 5.75, 1.25], [5.75, 18.25, 1.25], [18.25, 18.25, 1.25], [18.25, 13]),
    line([11.25, 12.75], [18.75, 5.25]),
    line([13.75, 4.75], [19.25, 4.75], [19.25, 10.25]),
  ),
  help: draw(ring(12, 12, 8.75), questionMark),
  helpFilled: cut(disc(12, 12, 8.75), questionMark),
  info: draw(ring(12, 12, 8.75), box(11.25, 7.5, 1.5, 1.5), post(11.25, 10.75, 5.75)),
  insertAfter: inset(draw(ring(10, 7.5, 7), plus(10, 7.5, 3.5), bar(5, 17.5, 10))),
  insertBefore: inset(draw(bar(5, 1, 10), ring(10, 12.5, 7), plus(10, 12.5, 3.5))),
  keyboardClose: inset(
    draw(
      frame(1, 2, 18, 11),
      ...[4, 7.5, 11, 14.5].map((x) => box(x, 5, 1.5, 1.5)),
      bar(6, 8.75, 8),
      shape([6.75, 15], [13.25, 15], [10, 18.5]),
    ),
  ),
  link: draw(
    line([10.25, 7.75], [4.25, 7.75, 4.25], [4.25, 16.25, 4.25], [10.25, 16.25]),
    line([13.75, 7.75], [19.75, 7.75, 4.25], [19.75, 16.25, 4.25], [13.75, 16.25]),
    bar(8, 11.25, 8),
  ),
  linkOff: draw(
    line([11.4, 7.75], [4.25, 7.75, 4.25], [4.25, 16.25, 4.25], [8.5, 16.25]),
    line([15.5, 7.75], [19.75, 7.75, 4.25], [19.75, 16.25, 4.25], [12.6, 16.25]),
    line([9.5, 19.25], [14.5, 4.75]),
  ),
  linkRel: draw(
    disc(12, 6.5, 3),
    line([12, 7], [12, 11.75], [6.75, 11.75, 0.5], [6.75, 16]),
    line([12, 11.75], [17.25, 11.75, 0.5], [17.25, 16]),
    box(4, 15, 5.5, 5.5, 0.5),
    box(14.5, 15, 5.5, 5.5, 0.5),
  ),
  lock: draw(
    box(5.5, 10.5, 13, 9.5, 1.5),
    line([8.25, 11], [8.25, 4.75, 3.75], [15.75, 4.75, 3.75], [15.75, 11]),
  ),
  menu: draw(bar(4, 5.5, 16), bar(4, 11.25, 16), bar(4, 17, 16)),
  moreHorizontalMobile: draw(disc(5.5, 12, 1.75), disc(12, 12, 1.75), disc(18.5, 12, 1.75)),
  moveBlocksIcon: draw(
    ...[
      [0, -1],
      [1, 0],
      [0, 1],
      [-1, 0],
    ].flatMap(([dx, dy]) => {
      const at = (ahead: number, aside: number): Corner => [
        12 + dx * ahead - dy * aside,
        12 + dy * ahead + dx * aside,
      ];
      return [line(at(2.5, 0), at(8, 0)), line(at(5.5, 3), at(8.5, 0), at(5.5, -3))];
    }),
  ),
  navigateUp: up(1),
  navigateUpRTL: up(-1),
  noticeOutline: draw(ring(12, 12, 8.75), post(11.25, 7.25, 6), box(11.25, 15, 1.5, 1.5)),
  pages: draw(
    loop(
      [5.75, 4.25, 1.25],
      [18.25, 4.25, 1.25],
      [18.25, 15.25],
      [13.75, 19.75],
      [5.75, 19.75, 1.25],
    ),
    line([18, 14.75], [13.25, 14.75], [13.25, 19.5]),
    bar(8.5, 7.75, 7),
    bar(8.5, 11, 7),
  ),
  pin: draw(
    loop(
      [13.5, 4.25],
      [19.75, 10.5],
      [17.5, 11.75, 0.5],
      [14.25, 15, 0.5],
      [13.5, 18],
      [6, 10.5],
      [9, 9.75, 0.5],
      [12.25, 6.5, 0.5],
    ),
    line([9.75, 14.25], [4.5, 19.5]),
  ),
  plus: draw(plus(12, 12, 7.5)),
  plusCircle: inset(draw(ring(10, 10, 8.75), plus(10, 10, 4.5))),
  plusCircleFilled: cut(disc(12, 12, 8.75), plus(12, 12, 4.5)),
  posts: draw(bar(4, 5, 16), bar(4, 9.25, 10), bar(4, 13.5, 16), bar(4, 17.75, 6)),
  redo: draw(
    line([15.5, 5], [19.75, 9.25], [15.5, 13.5]),
    line([19.5, 9.25], [5, 9.25, 4.25], [5, 18.5]),
  ),
  refresh: draw(arc(12, 13, 7.25, -20, 270), line([9.25, 2], [13, 5.75], [9.25, 9.5])),
  replace: draw(
    box(15, 4, 5, 5, 0.5),
    line([6.5, 13], [6.5, 6.5, 1.25], [12, 6.5]),
    line([9.75, 4], [12.25, 6.5], [9.75, 9]),
    box(4, 15, 5, 5, 0.5),
    line([17.5, 11], [17.5, 17.5, 1.25], [12, 17.5]),
    line([14.25, 15], [11.75, 17.5], [14.25, 20]),
  ),
  reset: draw(bar(5, 11.25, 14)),
  settings: draw(bar(4, 7.25, 16), disc(9, 8, 2.5), bar(4, 15.25, 16), disc(15, 16, 2.5)),
  subdirectory: into(1),
  subdirectoryRTL: into(-1),
  trash: draw(
    bar(4, 6.5, 16),
    line([9.25, 7], [9.25, 3.75, 2.75], [14.75, 3.75, 2.75], [14.75, 7]),
    line([6.25, 7], [7.25, 19.75, 1.25], [16.75, 19.75, 1.25], [17.75, 7]),
  ),
  undo: draw(
    line([8.5, 5], [4.25, 9.25], [8.5, 13.5]),
    line([4.5, 9.25], [19, 9.25, 4.25], [19, 18.5]),
  ),
  ungroup: draw(frame(10, 4, 10, 7), frame(4, 13, 10, 7)),
  warning: inset(cut(disc(10, 10, 8.75), box(9.1, 5, 1.8, 6.5), box(9.1, 13.25, 1.8, 1.8))),
} as const;
