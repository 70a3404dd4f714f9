/*
 * Checks how names of sides and axes become sides, how a value is spread over them, and when they
 * count as mixed.
 */
import { expect, test } from 'vitest';
import { applyValueToSides, getCommonValue, getFields, getSides } from './box-sides';

/**
 * Top and bottom agree while left and right don't, so "vertical" has a common value and the whole
 * box has none.
 */
const values = { top: '1px', right: '2px', bottom: '1px', left: '3px' };

test.each([
  [undefined, { top: '9px', right: '9px', bottom: '9px', left: '9px' }],
  [['top'], { ...values, top: '9px' }],
  [['vertical'], { ...values, top: '9px', bottom: '9px' }],
  [['horizontal', 'top'], { ...values, top: '9px', right: '9px', left: '9px' }],
])('gives a value to %j', (names, expected) => {
  expect(applyValueToSides(values, '9px', names)).toEqual(expected);
});

test('knows what sides have in common, and which fields they need', () => {
  expect(getCommonValue(values, ['vertical'])).toEqual({ isMixed: false, value: '1px' });
  expect(getCommonValue(values, getSides())).toEqual({ isMixed: true, value: undefined });
  // Four missing values are equal to each other, hence not mixed.
  expect(getCommonValue(undefined, getSides())).toEqual({ isMixed: false, value: undefined });
  // The order is that of ALL_SIDES, not the order within the axis.
  expect(getFields(['horizontal'])).toEqual(['right', 'left']);
  expect(getFields(['vertical'], true)).toEqual(['vertical']);
  expect(getFields(undefined, true)).toEqual(['vertical', 'horizontal']);
});
