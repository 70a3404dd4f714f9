import { expect, test } from 'vitest';
import { keepStraight } from './straight-quotes';

test.for([
  ['<a href=>One</a>', '<a href=“>One</a>', '<a href=">One</a>'],
  ['<p>One</p>\n<!-', '<p>One</p>\n<!—', '<p>One</p>\n<!--'],
  ['<p></p>', '<p>“</p>', '<p>“</p>'],
  ['<img alt="">', '<img alt="“One”">', '<img alt="“One”">'],
])('%s becomes %s and then %s', ([before, after, expected]) => {
  expect(keepStraight(before, after)).toBe(expected);
});
