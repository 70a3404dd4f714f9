import { expect, test } from 'vitest';
import type { Block } from '@/content';
import { getPlaceClasses, removeGridClasses } from './class-names';
import { changeColumnCount } from './column-count';
import { type Device, getGridColumnWidth, type Places } from './grid';

// An offset of 2 moves the first column to start 3, and the second follows at 3 + 6 = 9. In the
// last row a span of 0 counts as none given, and the tablet's span has no effect on the desktop.
test.each<[columns: number, device: Device, places: Places, expected: string]>([
  [2, 'Desktop', {}, 'span-6 row-1 span-6 start-7 row-1'],
  [2, 'Tablet', {}, 'span-4 row-1 span-4 start-5 row-1'],
  [2, 'Mobile', {}, 'span-4 row-1 span-4 row-2'],
  [3, 'Tablet', {}, 'span-4 row-1 span-4 start-5 row-1 span-8 row-2'],
  [4, 'Tablet', {}, 'span-4 row-1 span-4 start-5 row-1 span-4 row-2 span-4 start-5 row-2'],
  [2, 'Desktop', { column1DesktopOffset: 2 }, 'span-6 start-3 row-1 span-6 start-9 row-1'],
  [2, 'Desktop', { column1DesktopSpan: 8 }, 'span-8 row-1 span-6 start-9 row-1'],
  [1, 'Desktop', { column1DesktopSpan: 0, column1TabletSpan: 3 }, 'span-12 row-1'],
])('%i columns on %s with %j stand at %s', (columns, device, places, expected) => {
  const classes = getPlaceClasses(device, columns, places).join(' ');
  // Without the prefixes the expected texts stay short; the order of the classes still counts.
  expect(classes.replace(/column\d-grid__/g, '')).toBe(expected);
});

// The spaces are part of the result. Double ones are merged before styles and alignments are
// removed, so those leave new gaps behind, as in the second row.
test.each([
  ['a column1-desktop-grid__span-6 b', 'a b'],
  ['column2-tablet-grid__start-5 b is-style-wide are-vertically-aligned-top', ' b  '],
  [
    'qz-block-vantrel-layout-gutter__nowrap qz-block-vantrel-layout-gutter__small',
    ' qz-block-vantrel-layout-gutter__small',
  ],
  ['column1-grid__valign-center', 'center'],
  ['columns-of-mine column-1', 'columns-of-mine column-1'],
  ['', ''],
  [undefined, undefined],
])('of the classes "%s" a person has given "%s"', (classes, own) => {
  expect(removeGridClasses(classes)).toBe(own);
});

test.each<[width: number, device: Device, widths: readonly number[]]>([
  [390, 'Mobile', [390, 390, 390, 390]],
  [800, 'Tablet', [800]],
  [800, 'Tablet', [384, 384]],
  [800, 'Tablet', [384, 384, 800]],
  [1000, 'Desktop', [1000]],
  [1000, 'Desktop', [311, 311, 311]],
  [1000, 'Desktop', [226, 226, 226, 226]],
  [1000, 'Desktop', [1000, 1000, 1000, 1000, 1000]],
])('in a grid of %i points on %s columns are %j wide', (width, device, widths) => {
  // The expected widths also tell how many columns there are.
  expect(widths.map((_, i) => getGridColumnWidth(widths.length, i, width, device))).toEqual(widths);
});

/** A letter for each column with blocks in it, a dot for an empty one. */
const draw = (columns: readonly Block[]) => columns.map(({ clientId }) => clientId).join('');
/**
 * Digits sort before "a", so they become the empty columns.
 */
const read = (text: string) =>
  Array.from(text, (letter) => ({
    clientId: letter,
    innerBlocks: letter < 'a' ? [] : [{}],
  })) as unknown as readonly Block[];

// In "a1c2" cut to three, the last empty column goes and the first stays. In "a23d" cut to one,
// both empty ones go, and then "d" although it holds something.
test.each([
  ['a1c2', 2, 'ac'],
  ['a1c2', 3, 'a1c'],
  ['abc', 1, 'a'],
  ['1bc', 2, 'bc'],
  ['a23d', 1, 'a'],
  ['ab', 2, 'ab'],
])('of the columns %s %i stay: %s (those with a number are empty)', (columns, count, kept) => {
  expect(draw(changeColumnCount(read(columns), count))).toBe(kept);
});
