/*
 * Pins down how borders are written, split, compared and summed up, and how a CSS length is read
 * into number and unit. The cases at the edges matter most: zero widths, null members, texts in
 * place of borders, and ties between units.
 */
import { expect, test } from 'vitest';
import { parseCSSUnitValue } from '../css-unit-value';
import {
  getBorderDiff,
  getCommonBorder,
  getMostCommonUnit,
  getShorthandBorderStyle,
  getSplitBorders,
  hasMixedBorders,
  hasSplitBorders,
  isDefinedBorder,
  isEmptyBorder,
} from './border-sides';

const width = (top: string, right = top, bottom = top, left = top) => ({
  top: { width: top },
  right: { width: right },
  bottom: { width: bottom },
  left: { width: left },
});

// The text '0' stays but draws nothing, so no "solid" joins it; the number 0 is falsy and drops
// out, which leaves an empty text.
test.each([
  [{ width: '1px', color: '#000' }, undefined, '1px solid #000'],
  [{ width: '1px' }, { style: 'dashed', color: 'red' }, '1px dashed red'],
  [{ width: '0' }, undefined, '0'],
  [{ width: 0 }, undefined, ''],
  [{ style: 'dashed' }, undefined, 'dashed'],
  [{}, { color: 'red' }, { color: 'red' }],
])('writes %j over %j as %j', (border, fallback, text) => {
  expect(getShorthandBorderStyle(border, fallback)).toEqual(text);
});

test('tells one border from several, and what they have in common', () => {
  const red = { color: 'red' };
  expect([undefined, red, { left: red }].map(hasSplitBorders)).toEqual([false, false, true]);
  expect(isDefinedBorder('red' as never)).toBe(false);
  // A member counts by its key, not its value, so null makes a border non-empty.
  expect(isEmptyBorder({ width: null as never })).toBe(false);
  expect(isDefinedBorder({ top: {}, left: {} })).toBe(false);
  expect(getSplitBorders({})).toBe(undefined);
  expect(hasMixedBorders(getSplitBorders(red))).toBe(false);
  // The three absent sides give undefined, which differs from the top's "solid red".
  expect(hasMixedBorders({ top: red })).toBe(true);
  expect(getBorderDiff({ ...red, width: '1px' }, { ...red, style: 'solid' })).toEqual({
    width: undefined,
    style: 'solid',
  });
  expect(getCommonBorder(width('1px'))?.width).toBe('1px');
  expect(getCommonBorder(width('1px', '2px', '1em', '2px'))?.width).toBe('px');
  // "em" reaches two first; "px" only draws level at the end, and a tie doesn't replace the
  // leader.
  expect(getMostCommonUnit(['1px', '1em', 5, undefined, '2em', '2px'])).toBe('em');
});

test.each([
  [' 12.5 px ', 12.5, 'px'],
  ['12', 12, undefined],
  ['px', undefined, 'px'],
  ['1-2', 1, undefined],
  ['-.5em', -0.5, 'em'],
  ['12PX', undefined, undefined],
  ['1e3', undefined, undefined],
])('reads %j as %j and %j', (text, number, unit) => {
  expect(parseCSSUnitValue(text)).toEqual([number, unit]);
});
