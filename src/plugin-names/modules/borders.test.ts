import { expect, test } from 'vitest';
import { isCompleteBorder } from './borders';

test.each([
  [{ color: 'red', style: 'solid', width: 0 }, true],
  [{ color: 'red' }, false],
  [undefined, false],
])('the border %j is complete: %s', (border, expected) => {
  expect(isCompleteBorder(border)).toBe(expected);
});
