/*
 * Pins the exact `clamp()` text for given sizes, then checks when a preset gets one at all. The
 * expected strings include the rounding to three digits, so a change to the constants or to the
 * order of rounding shows up here.
 */
import { describe, expect, test } from 'vitest';
import {
  type FluidFontSize,
  getComputedFluidTypographyValue,
  getTypographyFontSizeValue,
} from './fluid-font-size';

describe('getComputedFluidTypographyValue', () => {
  // The null rows each stop at another check: a size at the 14px limit, a unit that isn't
  // accepted, a negative number, and a narrowest viewport as wide as the widest.
  test.each<[FluidFontSize, string | null]>([
    [{ fontSize: '2rem' }, 'clamp(1.25rem, 1.25rem + ((1vw - 0.2rem) * 0.938), 2rem)'],
    [{ fontSize: '24px' }, 'clamp(15.747px, 0.984rem + ((1vw - 3.2px) * 0.645), 24px)'],
    [{ fontSize: '1.5em' }, 'clamp(0.984em, 0.984rem + ((1vw - 0.2em) * 0.645), 1.5em)'],
    [{ fontSize: '15px' }, 'clamp(14px, 0.875rem + ((1vw - 3.2px) * 0.078), 15px)'],
    [{ fontSize: 20 }, 'clamp(14px, 0.875rem + ((1vw - 3.2px) * 0.469), 20px)'],
    [
      { fontSize: '2rem', minimumFontSize: '1rem' },
      'clamp(1rem, 1rem + ((1vw - 0.2rem) * 1.25), 2rem)',
    ],
    [
      { fontSize: '20px', minimumFontSizeLimit: '1rem' },
      'clamp(16px, 1rem + ((1vw - 3.2px) * 0.313), 20px)',
    ],
    [
      { fontSize: '12px', minimumFontSize: '10px', maximumFontSize: '12px' },
      'clamp(10px, 0.625rem + ((1vw - 3.2px) * 0.156), 12px)',
    ],
    [{ fontSize: '14px' }, null],
    [{ fontSize: '1.5vw' }, null],
    [{ fontSize: '-2px' }, null],
    [{ fontSize: '2rem', minimumViewPortWidth: '1600px' }, null],
  ])('%j', (sizes, css) => {
    expect(getComputedFluidTypographyValue(sizes)).toBe(css);
  });
});

test('leaves a preset as it is unless the theme and the preset want it fluid', () => {
  const size = '2rem';
  expect(getTypographyFontSizeValue({ size }, { fluid: true })).toMatch(/^clamp\(1\.25rem/);
  // An empty record counts as off, unlike `true`.
  expect(getTypographyFontSizeValue({ size }, { fluid: {} })).toBe(size);
  expect(getTypographyFontSizeValue({ size, fluid: false }, { fluid: true })).toBe(size);
});
