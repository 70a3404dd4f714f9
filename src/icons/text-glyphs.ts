import { arc, bar, cut, disc, draw, line, lineOf, loopOf, post, shape } from './pen';

// Digits. `x` and `y` are the upper left corner.
const one = (x: number, y: number) =>
  lineOf(1.25, [x, y + 1], [x + 1.6, y + 0.4], [x + 1.6, y + 5.5]);
const two = (x: number, y: number) =>
  lineOf(
    1.25,
    [x, y + 1.7],
    [x, y + 0.6, 1],
    [x + 2.9, y + 0.6, 1.1],
    [x + 2.9, y + 2.5, 0.6],
    [x + 0.2, y + 4.7],
  ) + lineOf(1.25, [x - 0.6, y + 4.9], [x + 3.6, y + 4.9]);

const small = {
  // `x` is the left end of the line on which the letter stands.
  a: (x: number) =>
    loopOf(1.5, [x, 11.25, 2.5], [x + 5, 11.25, 2.5], [x + 5, 16.25, 2.5], [x, 16.25, 2.5]) +
    post(x + 4.25, 10.5, 6.5),
  b: (x: number) =>
    loopOf(1.5, [x, 11.25, 2.5], [x + 5, 11.25, 2.5], [x + 5, 16.25, 2.5], [x, 16.25, 2.5]) +
    post(x - 0.75, 7, 10),
};
const capital = {
  A: (x: number) =>
    shape(
      [x - 0.8, 17],
      [x + 3.05, 7],
      [x + 4.75, 7],
      [x + 8.6, 17],
      [x + 6.95, 17],
      [x + 3.9, 9.1],
      [x + 0.85, 17],
    ) + bar(x + 1.5, 13, 4.8),
  B: (x: number) =>
    loopOf(1.5, [x, 7.75], [x + 5, 7.75, 2], [x + 5, 11.85, 2], [x, 11.85]) +
    loopOf(1.5, [x, 11.85], [x + 5.6, 11.85, 2.1], [x + 5.6, 16.25, 2.1], [x, 16.25]),
};

export const textGlyphs = {
  alignCenter: draw(bar(8, 5, 8), bar(4, 11.25, 16), bar(8, 17.5, 8)),
  alignLeft: draw(bar(4, 5, 8), bar(4, 11.25, 16), bar(4, 17.5, 8)),
  alignRight: draw(bar(12, 5, 8), bar(4, 11.25, 16), bar(12, 17.5, 8)),
  atSymbol: draw(
    loopOf(1.5, [8.75, 8.75, 3.25], [15.25, 8.75, 3.25], [15.25, 15.25, 3.25], [8.75, 15.25, 3.25]),
    line([15.25, 8.5], [15.25, 14.9, 2.25], [19.75, 14.9, 2.25], [19.75, 12]),
    arc(12, 12, 7.75, 60, 360),
  ),
  formatBold: draw(
    loopOf(2.5, [8, 5.75], [14.5, 5.75, 2.9], [14.5, 11.65, 2.9], [8, 11.65]),
    loopOf(2.5, [8, 11.65], [15.75, 11.65, 3.3], [15.75, 18.25, 3.3], [8, 18.25]),
  ),
  formatCapitalize: draw(capital.A(4), small.b(15)),
  formatLowercase: draw(small.a(4.5), small.b(14)),
  formatUppercase: draw(capital.A(3.6), capital.B(14.7)),
  formatItalic: draw(bar(9.5, 4.5, 8), bar(6.5, 18, 8), line([13.9, 5], [10.1, 19])),
  formatStrikethrough: draw(
    line(
      [16.25, 8.5],
      [16.25, 5.25, 2.75],
      [7.75, 5.25, 2.75],
      [7.75, 12, 3.25],
      [16.25, 12, 3.25],
      [16.25, 18.75, 2.75],
      [7.75, 18.75, 2.75],
      [7.75, 15.5],
    ),
    bar(4, 11.25, 16),
  ),
  formatUnderline: draw(
    line([7.5, 4], [7.5, 15.25, 4.5], [16.5, 15.25, 4.5], [16.5, 4]),
    bar(5, 18.5, 14),
  ),
  formatListBullets: draw(disc(6, 7.5, 2), bar(11, 6.75, 9), disc(6, 16.5, 2), bar(11, 15.75, 9)),
  formatListBulletsRTL: draw(
    bar(4, 6.75, 9),
    disc(18, 7.5, 2),
    bar(4, 15.75, 9),
    disc(18, 16.5, 2),
  ),
  formatListNumbered: draw(one(4.75, 4.75), bar(11, 6.75, 9), two(4.25, 13.5), bar(11, 15.75, 9)),
  formatListNumberedRTL: draw(bar(4, 6.75, 9), one(17, 4.75), bar(4, 15.75, 9), two(16.4, 13.5)),
  formatIndent: draw(bar(4, 6, 16), line([4.75, 11], [8.25, 14.5], [4.75, 18]), bar(12, 13.75, 8)),
  formatIndentRTL: draw(
    bar(4, 5, 16),
    bar(4, 11.25, 8),
    bar(4, 17.5, 16),
    line([19.25, 8.75], [16, 12], [19.25, 15.25]),
  ),
  formatOutdent: draw(bar(4, 6, 16), line([8.25, 11], [4.75, 14.5], [8.25, 18]), bar(12, 13.75, 8)),
  formatOutdentRTL: draw(
    bar(4, 5, 16),
    bar(4, 11.25, 8),
    bar(4, 17.5, 16),
    line([16, 8.75], [19.25, 12], [16, 15.25]),
  ),
  textColor: cut(
    shape(
      [11.1, 4.5],
      [12.9, 4.5],
      [18.6, 19.5],
      [16.9, 19.5],
      [15.4, 15.5],
      [8.6, 15.5],
      [7.1, 19.5],
      [5.4, 19.5],
    ),
    shape([12, 6.5], [14.85, 14], [9.15, 14]),
  ),
} as const;
