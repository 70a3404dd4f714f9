/*
 * Checks the arithmetic of the mosaic on small tables: how ratios become rows, how images are
 * dealt into columns, and how wide those columns get. A row is written as the number of images in
 * each column, so [1, 2] is one image beside a stack of two.
 */
import { expect, test } from 'vitest';
import {
  dealIntoRows,
  getSquareRows,
  handleRowResize,
  ratiosToColumns,
  ratiosToMosaicRows,
} from './mosaic';

const squares = (count: number) => Array<number>(count).fill(1);

// The order of the rules and their distances decide these. With 9 squares [1, 2] fits first; it
// may not repeat within three rows, so the next 6 get [2, 1]; both are then barred, and the last 3
// stand side by side as [1, 1, 1].
test.each([
  ['[]', [], []],
  ['one image', [7], [[1]]],
  ['two of any shape', [0.1, 9], [[1, 1]]],
  ['3 squares', squares(3), [[1, 2]]],
  ['4 squares', squares(4), [[1, 2], [1]]],
  [
    '7 squares',
    squares(7),
    [
      [1, 2],
      [1, 1, 1, 1],
    ],
  ],
  [
    '9 squares',
    squares(9),
    [
      [1, 2],
      [2, 1],
      [1, 1, 1],
    ],
  ],
  [
    '12 squares',
    squares(12),
    [
      [1, 2],
      [1, 1, 1],
      [2, 1],
      [1, 1, 1],
    ],
  ],
  ['a panorama and 3 squares', [2.5, 1, 1, 1], [[1, 1, 1, 1]]],
  [
    'portraits around',
    [0.75, 1.5, 1.5, 0.75, 1.5, 1.5],
    [
      [1, 2, 1],
      [1, 1],
    ],
  ],
  [
    'a portrait among 16',
    [1.5, 1.5, 0.75, 1.5, 1.5, ...squares(11)],
    [
      [2, 1, 2],
      [1, 2],
      [1, 1, 1],
      [2, 1],
      [1, 1],
    ],
  ],
  [
    'another',
    [1.5, 1.5, 1.5, 0.75, 1.5, 1.5, 1.5, ...squares(9)],
    [
      [3, 1, 3],
      [1, 2],
      [2, 1],
      [1, 1, 1],
    ],
  ],
])('lays out a mosaic of %s', (_, ratios, rows) => {
  expect(ratiosToMosaicRows(ratios)).toEqual(rows);
});

test('a wide gallery has longer rows', () => {
  // Ratios of 0.8 are too narrow for the stacks of landscapes, so only the rows of single images
  // are tried. Five fit at a width of 4, but not when exactly 10 images remain.
  const rowsOf = (count: number) =>
    ratiosToMosaicRows(Array(count).fill(0.8), { isWide: true }).map((row) => row.length);
  expect([rowsOf(10), rowsOf(12)]).toEqual([
    [4, 2, 4],
    [5, 4, 3],
  ]);
});

// A column takes images until the running sum of ratios exceeds its share. For 1, 1, 5 in two
// columns the share is 3.5: after two images the sum is 2, so the panorama goes in too and nothing
// is left for the second.
test.each([
  [squares(5), 2, [3, 2]],
  [[1, 1, 5], 2, [3, 0]],
  [[0.5, 10, 0.5, 0.5], 3, [2, 0, 2]],
  [squares(2), 3, [1, 1]],
])('deals %j into %i columns', (ratios, columns, shape) => {
  expect(ratiosToColumns(ratios, columns)).toEqual([shape]);
});

// 30 columns are cut to 20, so 25 tiles leave a first row of 5.
test.each([
  [7, 3, [1, 3, 3]],
  [6, 3, [3, 3]],
  [25, 30, [5, 20]],
  [5, 0, []],
  [5, Number.NaN, []],
])('%i equal tiles in %i columns', (count, columns, lengths) => {
  expect(getSquareRows(count, columns).map((row) => row.length)).toEqual(lengths);
});

test.each([
  [[[1]], 1000, ['100.00000']],
  [[[1], [1]], 1000, ['50.00000', '50.00000']],
  [[[1], [1, 1]], 1000, ['66.73360', '33.26640']],
  [[[0.75], [1.5, 1.5]], 1000, ['50.15060', '49.84940']],
  [[[1.5], [0.75], [1]], 1000, ['46.11184', '23.11053', '30.77763']],
  [[[1.5], [0.75], [1]], 700, ['46.09363', '23.12509', '30.78127']],
  [[[1], [], [1, 1]], 1000, ['66.73360', undefined, '33.26640']],
  [[[], []], 1000, [undefined, undefined]],
])('columns %j share %i pixels', (row, width, shares) => {
  const columns = row.map((ratios: readonly number[]) =>
    ratios.map((ratio) => ({ width: 100 * ratio, height: '100' })),
  );
  expect(handleRowResize(columns, width)).toEqual(shares);
});

test('images go into the columns from top to bottom', () => {
  expect(dealIntoRows(['a', 'b', 'c', 'd'], [[1, 2], [1]])).toEqual([[['a'], ['b', 'c']], [['d']]]);
});
