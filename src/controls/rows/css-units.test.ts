import { expect, test } from 'vitest';
import {
  getParsedQuantityAndUnit,
  parseQuantityAndUnitFromRawValue,
  useCustomUnits,
} from './css-units';

test.each([
  ['12px', 12, 'px'],
  ['12 PX', 12, 'px'],
  ['1.5em', 1.5, 'em'],
  ['12', 12, undefined],
  ['12qq', 12, undefined],
  ['abc', undefined, undefined],
  [undefined, undefined, undefined],
])('reads %s', (raw, quantity, unit) => {
  expect(parseQuantityAndUnitFromRawValue(raw)).toEqual([quantity, unit]);
});

test('takes a unit from elsewhere where the length has none', () => {
  expect(getParsedQuantityAndUnit(10, 'em')).toEqual([10, 'em']);
  expect(parseQuantityAndUnitFromRawValue('12em', [])).toEqual([12, 'px']);
});

test('keeps the defaults of one block to itself', () => {
  const units = useCustomUnits({
    availableUnits: ['vh', 'px'],
    defaultValues: { px: 430, vh: 50 },
  });
  expect(units.map(({ value, label, default: size }) => [value, label, size])).toEqual([
    ['px', 'Pixels (px)', 430],
    ['vh', 'Viewport height (vh)', 50],
  ]);
  expect(useCustomUnits({ availableUnits: ['px'] })[0].default).toBeUndefined();
});
