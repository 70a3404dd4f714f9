/*
 * Checks the arithmetic of column widths and rows with tables of cases, from sharing out
 * percentages to the sizes at which columns are drawn. Plain records made by `columnsOf` serve as
 * blocks, and a small `toPoints` does the unit conversion, so no editor or screen is needed. The
 * drawing cases ask `getColumnsInRow` first and hand its answer to `getContentWidths`, so a
 * changed breakpoint can show up in both tables.
 */
import { expect, test } from 'vitest';
import { getColumnsInRow, getContentWidths } from './column-layout';
import {
  getMappedColumnWidths,
  getRedistributedColumnWidths,
  getWidths,
  getWidthWithUnit,
  hasExplicitPercentColumnWidths,
  toWidthPrecision,
} from './column-widths';

/**
 * The ids are indexes as text. Objects list such keys in rising order, so `Object.values` below
 * gives the sizes in the order of the columns.
 */
const columnsOf = (...widths: unknown[]) =>
  widths.map((width, index) => ({ clientId: `${index}`, attributes: { width } }));

// Units are ignored here: a missing width beside "200px" counts as 50 and 200, together 250, which
// makes 20% and 80%.
test.each([
  [['33.33%', '66.66%'], 66.67, ['22.22%', '44.45%']],
  [['50%', '50%'], 66.67, ['33.34%', '33.34%']],
  [['25%', '50%'], 100, ['33.33%', '66.67%']],
  [[undefined, '200px'], 100, ['20%', '80%']],
  [['0%', '0%'], 66.67, ['33.34%', '33.34%']],
  [['auto', '50%'], 100, ['50%', '50%']],
])('shares out %j in %d percent', (widths, available, expected) => {
  const columns = columnsOf(...widths);
  const shared = getMappedColumnWidths(columns, getRedistributedColumnWidths(columns, available));
  expect(shared.map(({ attributes }) => attributes.width)).toEqual(expected);
});

test('reads and writes widths', () => {
  // 1.005 gives 1 and not 1.01, because its binary value lies just below the half.
  expect(['33.333%', 1.005, 'abc', undefined].map(toWidthPrecision)).toEqual([
    33.33,
    1,
    undefined,
    undefined,
  ]);
  expect(getWidths(columnsOf('40px', undefined))).toEqual([40, 50]);
  expect(getWidths(columnsOf('40px', undefined), false)).toEqual(['40px', 50]);
  expect([
    getWidthWithUnit(-5, '%'),
    getWidthWithUnit(150, '%'),
    getWidthWithUnit('150', 'px'),
    getWidthWithUnit('', 'px'),
  ]).toEqual(['0%', '100%', '150px', '0px']);
  // An empty list passes because `every` holds for it, while a lone "%" fails for want of a
  // number.
  expect(
    [[], ['50%', 50], ['50%', undefined], ['50%', '200px'], ['%']].map((widths) =>
      hasExplicitPercentColumnWidths(columnsOf(...widths)),
    ),
  ).toEqual([true, true, false, false, false]);
});

test.each([
  [0, 3, undefined],
  [479, 3, 1],
  [480, 5, 3],
  [600, 0, 1],
  [768, 2, 2],
  [769, 5, 5],
])('puts in a row of %d: of %d columns %s', (width, count, expected) => {
  expect(getColumnsInRow(width, count)).toBe(expected);
});

/**
 * Bare numbers count as percent, like the equal share of 50 that `getWidths` gives one of two
 * columns.
 */
const toPoints = (width: number | string, blockWidth: number) => {
  const number = Number.parseFloat(String(width));
  return String(width).endsWith('px') ? number : (number / 100) * blockWidth;
};

// For "200px" and "50%" in 1000 points the row has 1000 + 32 - 64 = 968. The widths are 200 and
// 500 points, which don't fill the block, so the first column gets 0.2 * 968 = 193 and at most 200
// / 700 * 968 = 276.
test.each([
  [400, [undefined, undefined], [400, 400], [400, 400]],
  [600, [undefined, undefined], [284, 284], [284, 284]],
  [
    600,
    [undefined, undefined, undefined, undefined],
    [178, 178],
    [178, 178],
    [178, 178],
    [178, 178],
  ],
  [768, ['50%', '50%'], [368, 368], [368, 368]],
  [1000, ['50%', '50%'], [484, 484], [484, 484]],
  [1000, ['25%', '25%'], [242, 484], [242, 484]],
  [1000, ['2%', '98%'], [32, 32], [936, 936]],
  [1000, ['50%'], [500, 1000]],
  [1000, ['200px', '50%'], [193, 276], [484, 691]],
  [1000, [undefined, undefined, undefined], [311, 311], [311, 311], [311, 311]],
  [1000, ['0%', '0px'], [484, 484], [484, 484]],
  [1000, ['auto', '50%'], [484, 484], [484, 484]],
])('draws columns in %d points: %j', (blockWidth, widths, ...expected) => {
  const columnsInRow = getColumnsInRow(blockWidth, widths.length)!;
  const sizes = getContentWidths(
    columnsInRow,
    blockWidth,
    widths.length,
    columnsOf(...widths),
    toPoints,
  );
  expect(Object.values(sizes).map(({ width, maxWidth }) => [width, maxWidth])).toEqual(expected);
});
