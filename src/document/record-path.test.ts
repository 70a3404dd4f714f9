/*
 * Tests that `setImmutably` copies instead of changing its input, and what `cleanEmptyObject`
 * removes.
 */
import { expect, test } from 'vitest';
import { cleanEmptyObject } from '@/styles';
import { setImmutably } from './record-path';

test('sets a value in a new record, lists staying lists', () => {
  const record = { style: { color: { text: 'red' } }, images: [{ id: 1 }, { id: 2 }] };
  const before = structuredClone(record);
  expect(setImmutably(record, ['style', 'color', 'background'], 'blue').style).toEqual({
    color: { text: 'red', background: 'blue' },
  });
  expect(setImmutably(record, ['images', 1, 'id'], 3).images).toEqual([{ id: 1 }, { id: 3 }]);
  // Missing levels become plain objects, even the record itself.
  expect(setImmutably(undefined, ['a', 'b'], 1)).toEqual({ a: { b: 1 } });
  // A bare number is a single key.
  expect(setImmutably({ a: 1 }, 0, 'x')).toEqual({ a: 1, 0: 'x' });
  // None of the calls above may have altered the input.
  expect(record).toEqual(before);
});

test('cleans away what holds nothing, but no null and no list', () => {
  // `e` goes as well, since it is empty once `f` is gone.
  const cleaned = cleanEmptyObject<object>({ a: {}, b: null, c: [], d: undefined, e: { f: {} } });
  expect(cleaned).toStrictEqual({ b: null, c: [] });
  expect(cleanEmptyObject({ a: { b: undefined } })).toBe(undefined);
});
