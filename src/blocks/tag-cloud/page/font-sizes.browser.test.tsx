/*
 * Checks that a new unit for the smallest size carries over to the largest, whose number stays:
 * with '10px', '22pt' becomes '22px'.
 */
import { expect, test } from 'vitest';
import { changeFontSize } from './font-sizes';

const sizes = { smallestFontSize: '8pt', largestFontSize: '22pt' };

test.each<[string | undefined, object]>([
  ['10px', { smallestFontSize: '10px', largestFontSize: '22px' }],
  ['12pt', { smallestFontSize: '12pt' }],
  ['', {}],
  [undefined, {}],
])('both sizes have one unit when the smallest becomes %j', (value, expected) => {
  expect(changeFontSize(sizes, 'smallestFontSize', value)).toEqual(expected);
});
