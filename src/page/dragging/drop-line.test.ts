/*
 * Checks the place and size of the drop line with plain boxes, no elements. Each case has isRow
 * tell the orientation from the boxes, then hands it to getDropLine.
 */
import { expect, test } from 'vitest';
import { getDropLine, isRow } from './drop-line';

const box = (x: number, y: number) => ({ x, y, width: 100, height: 20 });
const stack = [box(0, 0), box(0, 40)];
/**
 * The third box starts at 40, below the first two, which end at 20. So index 2 gives that box's
 * own start, not a middle.
 */
const row = [box(0, 0), box(120, 0), box(0, 40)];
const rowFromRight = [box(120, 0), box(0, 0)];

test.each([
  ['before the first of a stack', stack, 0, false, [0, 0, 100, 0]],
  ['in the gap of a stack', stack, 1, false, [0, 30, 100, 0]],
  ['behind a stack', stack, 2, false, [0, 60, 100, 0]],
  ['in the gap of a row', row, 1, false, [110, 0, 0, 20]],
  ['at the start of its next line', row, 2, false, [0, 40, 0, 20]],
  ['behind a row', row, 3, false, [100, 40, 0, 20]],
  ['in a row that is read from the right', rowFromRight, 1, true, [110, 0, 0, 20]],
  ['behind such a row', rowFromRight, 2, true, [0, 0, 0, 20]],
])('a dropped block is announced %s', (_, boxes, index, isRTL, expected) => {
  const orientation = isRow(boxes) ? 'horizontal' : 'vertical';
  const { x, y, width, height } = getDropLine({ boxes, orientation, isRTL }, index);
  expect([x, y, width, height]).toEqual(expected);
});
