/*
 * Checks how preset slugs are spelled in class names and custom properties, and how block
 * attributes turn into classes, inline styles and the panels' style objects and back. The
 * functions are called directly on plain objects, with no store or view.
 */
import { expect, test } from 'vitest';
import { getColorClassName, getFontSizeClass, getGradientClass } from '../theme/class-names';
import { getInlineStyles } from '../theme/style-rules';
import {
  borderAttributesToStyle,
  borderStyleToAttributes,
  getBorderClassesAndStyles,
} from './border';
import {
  colorAttributesToStyle,
  colorStyleToAttributes,
  getColorClassesAndStyles,
  getColorObjectByAttributeValues,
  getMostReadableColor,
} from './color';

// Case changes and digits start a new word, but a leading ordinal such as '2nd' or '11th' stays
// whole. In '4thwall' more letters follow at once, so the 4 is split off.
test.each([
  ['vivid-red', 'vivid-red'],
  ['Vivid Red', 'vivid-red'],
  ['xLarge', 'x-large'],
  ['accent_1', 'accent-1'],
  ['accent1', 'accent-1'],
  ['ABCDef', 'abc-def'],
  ['2nd-accent', '2nd-accent'],
  ['11thHour2', '11th-hour-2'],
  ['4thwall', '4-thwall'],
  ['Café', 'cafe'],
  ['l’été', 'lete'],
  ['йод', 'йод'],
])('writes the slug %s as %s in classes', (slug, written) => {
  expect(getColorClassName('color', slug)).toBe(`has-${written}-color`);
  expect(getFontSizeClass(slug)).toBe(`has-${written}-font-size`);
  expect(getGradientClass(slug)).toBe(`has-${written}-gradient-background`);
  // The custom property must spell the slug as the classes do, or a preset's class and its
  // variable would drift apart.
  expect(getInlineStyles({ color: { text: `var:preset|color|${slug}` } })).toEqual({
    color: `var(--qz--preset--color--${written})`,
  });
});

test('gives the look of a block to saves that write it on an inner element', () => {
  const attributes = {
    backgroundColor: 'a',
    gradient: 'g1',
    borderColor: 'b',
    style: { color: { text: '#111' }, border: { width: '1px' } },
  };
  // The gradient displaces the class of background colour 'a', while the general `has-background`
  // stays. Preset values appear as classes only; the custom text colour is written inline.
  expect(getColorClassesAndStyles(attributes)).toEqual({
    className: 'has-g-1-gradient-background has-text-color has-background',
    style: { color: '#111' },
  });
  expect(getBorderClassesAndStyles(attributes)).toEqual({
    className: 'has-border-color has-b-border-color',
    style: { borderWidth: '1px' },
  });
  expect(getColorClassesAndStyles({})).toEqual({ className: undefined, style: {} });
});

test('keeps palette colours of the panels as slugs and others in the style', () => {
  const colors = { textColor: 'red', style: { color: { background: '#eee' } } };
  expect(colorAttributesToStyle(colors)).toEqual({
    color: { text: 'var:preset|color|red', background: '#eee' },
  });
  expect(colorStyleToAttributes(colorAttributesToStyle(colors))).toEqual(colors);
  // The key must be present even when its value is undefined: merging a result without it into the
  // attributes would keep the old slug.
  expect(colorStyleToAttributes({ color: { text: undefined } })).toHaveProperty('textColor');

  const border = { borderColor: 'red', style: { border: { width: '1px' } } };
  expect(borderStyleToAttributes(borderAttributesToStyle(border))).toEqual(border);
  // Colours of single sides have no attribute of their own, so a split border stays in the style,
  // reference included.
  const split = { border: { top: { color: 'var:preset|color|red' } } };
  expect(borderStyleToAttributes(split)).toEqual({ style: split });
});

test('finds colours of a palette', () => {
  const palette = [
    { slug: 'white', color: '#fff' },
    { slug: 'black', color: '#000' },
  ];
  // A known slug wins over the custom value and yields the palette's own object. An unknown one
  // falls back to the custom value, without a slug even where a preset has that colour.
  expect(getColorObjectByAttributeValues(palette, 'black', '#123')).toBe(palette[1]);
  expect(getColorObjectByAttributeValues(palette, 'unknown', '#fff')).toEqual({ color: '#fff' });
  expect(getMostReadableColor(palette, '#eee')).toBe('#000');
  expect(getMostReadableColor([], '#eee')).toBe(undefined);
});
