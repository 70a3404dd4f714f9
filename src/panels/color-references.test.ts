import { expect, test } from 'vitest';
import type { BlockStyleSettings } from '@/styles';
import { offersColor } from './color-gates';
import { decodePreset, encodePreset } from './color-references';

const preset = (slug: string, color: string) => ({ slug, color });
const read = (color: BlockStyleSettings['color']) => ({ color }) as BlockStyleSettings;

const settings = read({
  defaultPalette: true,
  palette: {
    theme: [preset('red', '#c00'), preset('pink', '#fcc'), preset('hidden', '#010')],
    default: [preset('vivid-red', '#c00'), preset('black', '#000')],
    custom: [preset('rose', '#fcc'), preset('hidden', '#020')],
  },
  gradients: { theme: [{ slug: 'dawn', gradient: 'linear-gradient(#fcc,#c00)' }] },
});

test.each([
  ['the first of several with that colour', 'color', '#c00', 'var:preset|color|red'],
  ['the theme before the own ones', 'color', '#fcc', 'var:preset|color|pink'],
  ['an own colour', 'color', '#c01', '#c01'],
  ['a preset that another one hides', 'color', '#010', '#010'],
  ['a gradient', 'gradient', 'linear-gradient(#fcc,#c00)', 'var:preset|gradient|dawn'],
  ['no colour', 'color', undefined, undefined],
] as const)('keeps %s', (_, kind, value, kept) => {
  expect(encodePreset(settings, kind, value)).toBe(kept);
  expect(decodePreset(settings, kept)).toBe(value);
});

test.each([
  ['var:preset|color|lost', 'var:preset|color|lost'],
  [5, undefined],
  [{ ref: 'styles.color.text' }, undefined],
])('shows what a post holds instead of a colour: %j', (value, shown) =>
  expect(decodePreset(settings, value)).toBe(shown),
);

test('offers colours where the block has them and there are any to choose', () => {
  const palette = { theme: [preset('red', '#c00')] };
  const gradients = { theme: [{ slug: 'dawn', gradient: 'linear-gradient(#fcc,#c00)' }] };
  const offers = (color: BlockStyleSettings['color']) =>
    (['text', 'background'] as const).map((part) => offersColor(read(color), part));
  const both = { text: true, background: true };
  expect(offers({ ...both, palette })).toEqual([true, true]);
  expect(offers({ ...both, gradients })).toEqual([false, true]);
  expect(offers({ ...both, custom: true, gradients: [] })).toEqual([true, true]);
  expect(offers({ ...both, palette: { default: palette.theme } })).toEqual([false, false]);
  expect(offers({ background: true, palette })).toEqual([false, true]);
});
