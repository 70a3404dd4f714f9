import { expect, test, vi } from 'vitest';
import { colors } from '@/platform/device';
import { getEditableLength } from './lengths';
import { getMergedGlobalStyles, type MergedGlobalStyles } from './look';
import { getColorsAndGradients, getGlobalStyles } from './read-theme';
import { withReadableColors } from './readable';

const features = {
  color: {
    palette: {
      theme: [{ name: 'Sea', slug: 'sea', color: '#1f6f8b' }],
      default: [{ name: 'Sea', slug: 'sea', color: '#000' }],
    },
    text: false,
  },
  typography: {
    fontSizes: {
      theme: [
        { name: 'Small', slug: 'small', size: '14px' },
        { name: 'Large', slug: 'large', size: '2rem' },
      ],
    },
  },
  custom: { lineHeight: { body: 1.7 }, 'line-height': 1.5, quote: 'Say "no" \\ stop' },
};

const read = (styles: object, rawFeatures = JSON.stringify(features)) =>
  getGlobalStyles(JSON.stringify(styles), rawFeatures);

test('resolves what the theme refers to', () => {
  const { __experimentalFeatures, __experimentalGlobalStylesBaseStyles: styles } = read({
    color: {
      text: 'var(--qz--preset--color--sea)',
      background: 'var:preset|color|sea',
      link: 'var(--qz--preset--color--lost)',
    },
    typography: {
      fontSize: 'var(--qz--preset--font-size--large)',
      lineHeight: 'var(--qz--custom--line-height--body)',
      quotes: 'var(--qz--custom--quote)',
    },
    blocks: { 'core/code': { typography: { fontSize: 'nonsense' } } },
  });
  expect(styles).toEqual({
    color: { text: '#1f6f8b', background: '#1f6f8b' },
    typography: { fontSize: '32px', quotes: 'Say "no" \\ stop' },
    blocks: { 'core/code': { typography: { fontSize: '16px' } } },
  });
  expect(__experimentalFeatures).toMatchObject({
    color: { palette: features.color.palette, text: false, background: true, defaultPalette: true },
    typography: {
      customLineHeight: 1.5,
      fontSizes: { theme: [{ sizePx: '14px' }, { sizePx: '32px' }] },
    },
  });
});

test('takes null and empty lists for what a theme leaves out', () => {
  const { theme } = features.color.palette;
  const sizes = features.typography.fontSizes.theme;
  const sparse = {
    color: { palette: { theme, custom: null, default: null }, gradients: null, text: null },
    typography: { fontSizes: { theme: sizes, custom: [], default: null } },
    custom: null,
    spacing: null,
  };
  const { __experimentalFeatures, __experimentalGlobalStylesBaseStyles } = read(
    { color: { text: 'var(--qz--preset--color--sea)' } },
    JSON.stringify(sparse),
  );
  expect(__experimentalGlobalStylesBaseStyles).toEqual({ color: { text: '#1f6f8b' } });
  expect(__experimentalFeatures).toMatchObject({
    color: { text: true },
    // An empty list would hide the theme's.
    typography: { fontSizes: { custom: undefined, theme: [{ slug: 'small' }, { slug: 'large' }] } },
  });
});

test('leaves out what is no preset', () => {
  const { theme } = features.color.palette;
  const damaged = {
    color: { palette: { theme: [5, null, ...theme, { slug: {} }], default: 7 }, gradients: 'none' },
    typography: { fontSizes: { theme: [null], custom: 'large' } },
  };
  const rawFeatures = JSON.stringify(damaged);
  const color = { palette: { theme } };
  expect(read({}, rawFeatures).__experimentalFeatures).toMatchObject({
    color,
    typography: { fontSizes: { theme: [] } },
  });
  expect(getColorsAndGradients([], [], rawFeatures).__experimentalFeatures).toMatchObject({
    color,
  });
});

test('leaves out colours and text sizes that no view can take', () => {
  const styles = {
    color: { text: { ref: 'styles.color.link' }, background: '#fff' },
    typography: 'large',
    blocks: { 'core/code': { color: 5, typography: { fontSize: [1], lineHeight: 2 } } },
  };
  expect(read(styles).__experimentalGlobalStylesBaseStyles).toEqual({
    color: { background: '#fff' },
    typography: undefined,
    blocks: { 'core/code': { typography: { lineHeight: 2 } } },
  });
});

test('does without a theme that is no theme', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const none = getColorsAndGradients();
  expect(none.__experimentalFeatures.color).toMatchObject({ text: true, defaultPalette: false });
  expect(read({}, '{"color":')).toEqual(none);
  expect(getGlobalStyles('no styles', '{}')).toEqual(none);
  expect(warn).toHaveBeenCalledTimes(2);
  warn.mockRestore();
});

test('gives a block the look of the theme, of its container and its own', () => {
  const base = {
    color: { text: 'black' },
    blocks: {
      'core/heading': {
        color: { text: '#111' },
        typography: { fontSize: 'large', lineHeight: 1.2 },
        elements: { link: { color: { text: '#222' } } },
      },
    },
  };
  const colors = features.color.palette.theme;
  const sizes = features.typography.fontSizes.theme;
  const merge = (enclosing: object, attributes: object, name = 'core/paragraph') =>
    getMergedGlobalStyles(base, enclosing, {}, attributes, colors, name, sizes);

  const group = merge({}, { backgroundColor: 'sea', style: { typography: { lineHeight: 2 } } });
  expect(group).toMatchObject({ backgroundColor: '#1f6f8b', padding: 12, lineHeight: 2 });
  const heading = merge(group, { textColor: '#abcdef' }, 'core/heading');
  expect(heading).toMatchObject({
    color: '#abcdef',
    placeholderColor: '#abcdef',
    linkColor: '#222',
    padding: undefined,
    fontSize: '2rem',
    lineHeight: 1.2,
  });
  const small = { fontSize: 'small', style: { typography: { fontSize: '21px' } } };
  expect(merge({}, small, 'core/heading').fontSize).toBe('21px');
  expect(merge({}, { fontSize: 'small' }, 'core/heading').fontSize).toBe('14px');
});

const pale = { style: { color: { background: '#fff3c4' } } };
const navy = { backgroundColor: 'navy' };

test.for([
  ['a pale ground', [pale], '#1a1a1a'],
  ['a dark ground', [navy], '#fff'],
  ['no ground in a dark container', [navy, {}], '#fff'],
  ['a pale ground in a dark container', [navy, pale], '#1a1a1a'],
  ['a colour of its own', [{ ...pale, textColor: '#ffffff' }], '#ffffff'],
  [
    'a ground that lets the page through',
    [{ style: { color: { background: '#0001' } } }],
    undefined,
  ],
  ['a ground on which the text of the theme can be read', [pale], '#333', '#333'],
  ['a ground on which it cannot', [navy], '#fff', '#333'],
] as const)('makes texts readable on %s', ([, blocks, color, ofTheme]) => {
  const base = ofTheme && { color: { text: ofTheme } };
  const colors = [{ name: 'Navy', slug: 'navy', color: '#1b2a49' }];
  const look = blocks.reduce<MergedGlobalStyles>((around, attributes) => {
    const { background } = 'style' in attributes ? attributes.style.color : {};
    const wrapper = { backgroundColor: background };
    return getMergedGlobalStyles(base, around, wrapper, attributes, colors, 'core/paragraph');
  }, {});
  expect(look.color).toBe(color);
});

test.each([
  ['24px', 24, 'px'],
  ['2.5rem', 2.5, 'rem'],
  [6, 6, 'px'],
  ['calc(1rem + 5px)', 21, 'px'],
  ['clamp(20px, 1vw, 60px)', 20, 'px'],
  ['auto', 100, 'px'],
  [undefined, 100, 'px'],
])('lets %s be changed as %s %s', (length, number, unit) => {
  expect(getEditableLength(length, 100)).toEqual({ number, unit });
});

test.each([
  [{ text: '#1d2b36' }, 'light', true],
  [{ text: '#1d2b36' }, 'dark', false],
  [{ background: '#f4f8f7' }, 'dark', false],
  [{ text: '#1d2b36', background: '#f4f8f7' }, 'dark', true],
] as const)('the colours %j count on a %s phone: %s', (color, scheme, isReadable) => {
  const styles = { color, typography: { fontSize: 20 } };
  const expected = isReadable ? styles : { typography: { fontSize: 20 } };
  expect(withReadableColors(styles, colors[scheme])).toEqual(expected);
});
