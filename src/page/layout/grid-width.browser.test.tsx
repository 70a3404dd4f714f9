/*
 * Checks that pixels and text units convert at 16 to one, and that shares stop at 100.
 */
import { expect, test } from 'vitest';
import { convertColumnWidth } from './grid-width';

test.each([
  ['320px', 'rem', '20.00rem'],
  ['2rem', 'px', '32px'],
  ['150px', 'vw', '100vw'],
  ['50px', 'vw', undefined],
  ['12rem', 'em', undefined],
])('%s becomes in %s %s', (width, unit, expected) => {
  expect(convertColumnWidth(width, unit)).toBe(expected);
});
