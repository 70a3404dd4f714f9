import { describe, expect, test } from 'vitest';
import { type CssUnitOptions, getPxFromCssUnit } from './css-length';

describe('getPxFromCssUnit', () => {
  test.each<[value: any, pixels: string | null, options?: CssUnitOptions]>([
    [16, '16px'],
    [12.5, '13px'],
    ['-0.5px', '-1px'],
    [' 12 ', '12px'],
    ['1.5rem', '24px'],
    ['2vw', '8px'],
    ['2vw', '16px', { width: 800 }],
    ['50%', '8px'],
    ['50%', '188px', { type: 'size' }],
    ['12pt', '16px'],
    ['2Q', '2px'],
    ['1q', null],
    ['10foo', null],
    ['', null],
    [undefined, null],
    ['max(10px, 2rem)', '32px'],
    ['clamp(1rem, 5vw, 3rem)', '19px'],
    ['clamp(1rem, 2rem)', null],
    ['clamp(10px, calc(2px * 3), 40px)', '10px'],
    ['(1rem + 2px) * 2', '36px'],
    ['calc(2vw + 0px)', null],
    ['1rem + 1px', '17px'],
    ['2px - 2px', null],
    ['10px / 0', null],
    ['max(1px, 2px) + 3px', null],
    ['1px + alert(1)', null],
  ])('%j is %j', (value, pixels, options) => {
    expect(getPxFromCssUnit(value, options)).toBe(pixels);
  });

  test('survives parentheses without end', () => {
    expect(getPxFromCssUnit(`1px + ${'('.repeat(100_000)}`)).toBe(null);
  });

  test('keeps apart options of the same value', () => {
    expect(getPxFromCssUnit('10vw', { width: 900 })).toBe('90px');
    expect(getPxFromCssUnit('10vw', { height: 900 })).toBe('38px');
  });
});
