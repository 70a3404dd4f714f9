/*
 * Checks the helpers that read and write spacing values, using two presets whose list positions
 * serve as slider positions. The tests cover conversion between references, sizes and positions,
 * then the summary of four sides, and last the CSS text of a gap.
 */
import { expect, test } from 'vitest';
import {
  getAllRawValue,
  getCustomValueFromPreset,
  getGapCSSValue,
  getPresetValueFromCustomValue,
  getSliderValueFromPreset,
  getSpacingPresetCssVar,
  isValuesMixed,
} from './spacing';

const presets = [
  { slug: '0', size: '0px' },
  { slug: '40', size: '1rem' },
];
const reference = 'var:preset|spacing|40';

test('turns preset references into CSS, sizes and slider positions, and back', () => {
  expect(getSpacingPresetCssVar(reference)).toBe('var(--qz--preset--spacing--40)');
  expect(getSpacingPresetCssVar('12px')).toBe('12px');
  expect(getCustomValueFromPreset(reference, presets)).toBe('1rem');
  expect(getCustomValueFromPreset('var:preset|spacing|9', presets)).toBe(undefined);
  expect(getPresetValueFromCustomValue('1rem', presets)).toBe(reference);
  expect(getPresetValueFromCustomValue('2rem', presets)).toBe('2rem');
  expect(getSliderValueFromPreset(reference, presets)).toBe(1);
  // Any length that parses to zero is looked up as slug 0, here at position 0.
  expect(getSliderValueFromPreset('0px', presets)).toBe(0);
  // toBe compares with Object.is, so NaN matches itself here.
  expect(getSliderValueFromPreset('var:preset|spacing|9', presets)).toBe(Number.NaN);
});

test('sums up the four sides', () => {
  expect(getAllRawValue({ top: '1px', right: '2px', bottom: '1px' })).toBe('1px');
  // Both values occur twice; a tie goes to the later one, so left decides.
  expect(getAllRawValue({ top: '1px', right: '2px', bottom: '1px', left: '2px' })).toBe('2px');
  // One side of four is set, which counts as mixed even though no two values differ.
  expect(isValuesMixed({ top: '1px' })).toBe(true);
  expect(isValuesMixed({ top: '1px', right: '1px', bottom: '1px', left: '1px' })).toBe(false);
  const none = { top: undefined, right: undefined, bottom: undefined, left: undefined };
  // The four keys are present and share one value, undefined, so nothing differs.
  expect(isValuesMixed(none)).toBe(false);
});

test('writes a gap for rows and columns', () => {
  expect(getGapCSSValue(reference)).toBe('var(--qz--preset--spacing--40)');
  expect(getGapCSSValue({ top: '1em', left: '2em' })).toBe('1em 2em');
  // The default fills just the missing column.
  expect(getGapCSSValue({ top: '1em' }, '0.5em')).toBe('1em 0.5em');
  // An empty gap gives null before any default applies.
  expect(getGapCSSValue('')).toBe(null);
});
