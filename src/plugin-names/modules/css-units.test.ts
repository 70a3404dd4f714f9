import { expect, test } from 'vitest';
import { CSS_UNITS } from '@/controls/rows/css-units';
import { getValidParsedQuantityAndUnit } from './css-units';

test.each([
  ['2em', undefined, [2, 'em']],
  ['abc', undefined, [5, 'px']],
  ['7', 'rem', [7, 'rem']],
])('reads %s, or %s for its unit', (raw, unit, expected) => {
  expect(getValidParsedQuantityAndUnit(raw, CSS_UNITS, 5, unit)).toEqual(expected);
});
