/*
 * Checks the way of a length through its field: split into number and unit for showing, put
 * together again from what is typed, and carried over to another unit.
 */
import { expect, test } from 'vitest';
import { CSS_UNITS, useCustomUnits } from '@/controls';
import { changeUnit, convertLength, showLength, writeLength } from './lengths';

test.each([
  ['12px', undefined, '12', 'px'],
  ['1.5em', 'px', '1.5', 'em'],
  [0, undefined, '0', 'px'],
  // A unit alone, and one that was chosen before there was a number.
  ['em', 'px', '', 'em'],
  [undefined, 'rem', '', 'rem'],
  ['calc(1em + 2px)', undefined, '', 'px'],
  // Not among the units on offer, which it joins.
  ['3cm', undefined, '3', 'cm'],
])('shows %s, with %s chosen, as %s and %s', (value, chosen, number, unit) => {
  const shown = showLength(value, CSS_UNITS, chosen);
  expect([shown.number, shown.unit]).toEqual([number, unit]);
  expect(shown.units.map((offered) => offered.value)).toContain(unit);
});

// The nearer bound replaces a number outside the range, while an empty text stays without a length
// and doesn't fall back to the minimum.
test.each([
  ['7', { min: 0 }, '7px'],
  ['-7', { min: 0 }, '0px'],
  ['-7', {}, '-7px'],
  ['700', { max: 600 }, '600px'],
  ['', { min: 0 }, undefined],
])('makes a length of "%s" within %j', (typed, bounds, length) => {
  expect(writeLength(typed, 'px', bounds)).toBe(length);
});

test('a length stays about as long in another unit, unless that comes with a number', () => {
  const offered = useCustomUnits({
    availableUnits: ['px', 'em', 'rem', '%'],
    defaultValues: { em: 0.2 },
  });
  // The name has to be among the offered units, since the result of "find" is used unchecked.
  const change = (value: string | undefined, name: string) =>
    changeUnit(showLength(value, offered), offered.find((unit) => unit.value === name)!);
  // The em brings its own 0.2, so 2px isn't converted, while 24 / 16 gives 1.50rem. Zero skips the
  // conversion and keeps its number, as does 8px, for which a share has no closer number.
  expect([
    change('2px', 'em'),
    change('24px', 'rem'),
    change('0px', 'rem'),
    change('8px', '%'),
    change(undefined, 'em'),
  ]).toEqual(['0.2em', '1.50rem', '0rem', '8%', undefined]);
});

// Shares are only capped: 150 becomes 100vw, but 50 is left alone. Between em and rem there is no
// conversion, and a unit without a number has nothing to convert.
test.each([
  ['24px', 'em', '1.50em'],
  ['320px', 'rem', '20.00rem'],
  ['1.5rem', 'px', '24px'],
  ['150px', 'vw', '100vw'],
  ['50px', 'vh', undefined],
  ['12rem', 'em', undefined],
  ['px', 'em', undefined],
])('%s becomes in %s %s', (length, unit, converted) =>
  expect(convertLength(length, unit)).toBe(converted),
);
