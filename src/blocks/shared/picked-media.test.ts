/*
 * Checks that an address counts as the phone's by its scheme: web addresses, bare paths and empty
 * texts don't.
 */
import { expect, test } from 'vitest';
import { isOnPhone } from './picked-media';

test.each([
  ['file:///tmp/a.mov', true],
  ['content://media/7', true],
  ['https://a.example/a.mov', false],
  ['/tmp/a.mov', false],
  ['', false],
])('"%s" is a file of the phone: %s', (url, expected) => {
  expect(isOnPhone(url)).toBe(expected);
});
