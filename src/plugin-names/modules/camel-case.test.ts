import { expect, test } from 'vitest';
import { mapObjectKeysToCamel } from './camel-case';

test('gives a record names in camel case', () => {
  const record = { post_id: 1, 'data-is_new': 2, title: 'A', _: 3 };
  const mapped = { postId: 1, 'data-IsNew': 2, title: 'A', _: 3 };
  expect(mapObjectKeysToCamel(record)).toEqual({ ...record, ...mapped });
  expect(mapObjectKeysToCamel(record, true)).toEqual(mapped);
});
