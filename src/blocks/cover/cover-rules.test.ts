import { expect, test } from 'vitest';
import type { Attributes } from '@/content';
import { createBlobURL } from '../shared/blob-urls';
import type { MediaItem } from '../shared/picked-media';
import { attributesFromMedia, getUnitChange, isCoverDark, withTextShade } from './changes';
import { dimRatioToClass, getPositionClassName } from './layers';
import type { CoverAttributes } from './saved-form';

const film = createBlobURL(new File([''], 'a.mp4', { type: 'video/mp4' }));

test.each<[string, MediaItem | undefined, number, Attributes | undefined]>([
  [
    'an image from the site',
    { url: 'a (1).jpg', id: 1, alt: 'A', media_type: 'image', type: 'file' },
    100,
    { url: 'a%20%281%29.jpg', id: 1, alt: 'A', backgroundType: 'image', dimRatio: 50 },
  ],
  [
    'a film that is only here',
    { url: film },
    30,
    { url: film, backgroundType: 'video', dimRatio: 30 },
  ],
  ['a sound', { url: 'a.mp3', type: 'audio' }, 100, undefined],
  ['nothing', undefined, 50, { dimRatio: 100 }],
])('takes %s for a background', (_, media, dimRatio, expected) => {
  let changes: Attributes | undefined;
  attributesFromMedia((given) => {
    changes = given;
  }, dimRatio)(media);
  expect(changes).toEqual(expected);
});

test.each([
  [{ isDark: true, url: 'a.jpg', dimRatio: 50 }, '#fff', true],
  [{ isDark: true, url: 'a.jpg', dimRatio: 60 }, '#fff', false],
  [{ url: 'a.jpg', dimRatio: 60 }, undefined, true],
  [{ isDark: true }, '#000', true],
  [{ isDark: true, customOverlayColor: '#000' }, undefined, false],
  [{}, undefined, true],
])('finds out whether a cover is dark: %o over %s', (attributes, presetColor, isDark) => {
  expect(isCoverDark(attributes, presetColor)).toBe(isDark);
});

test.each<[string, Partial<CoverAttributes>, Partial<CoverAttributes>, object]>([
  ['a light colour', {}, { overlayColor: 'sand' }, { isDark: false }],
  ['a picture on it', { overlayColor: 'sand', isDark: false }, { url: 'a' }, { isDark: false }],
  ['a first picture', { isDark: false }, { url: 'a', dimRatio: 50 }, { isDark: true }],
  ['another picture', { isDark: false, url: 'a', dimRatio: 50 }, { url: 'b' }, { isDark: false }],
  [
    'no picture',
    { isDark: false, url: 'a', className: 'is-light x' },
    { url: undefined },
    { isDark: true, className: 'x' },
  ],
  ['a height', { isDark: false }, { minHeight: 50 }, {}],
])('keeps the text readable over %s', (_, attributes, changes, added) => {
  const palette = [{ name: 'Sand', slug: 'sand', color: '#ecd9b0' }];
  expect(withTextShade(attributes, changes, palette)).toEqual({ ...changes, ...added });
});

test('names positions and shares as style sheets know them', () => {
  expect(['', 'center', 'bottom right', 'elsewhere'].map(getPositionClassName)).toEqual([
    '',
    '',
    'is-position-bottom-right',
    undefined,
  ]);
  expect([0, 45, 50, 55].map(dimRatioToClass)).toEqual([
    'has-background-dim-0',
    'has-background-dim-50',
    undefined,
    'has-background-dim-60',
  ]);
});

test('gives no height below what the unit allows', () => {
  expect(getUnitChange({ minHeight: 20 }, 'px')).toEqual({ minHeight: 50, minHeightUnit: 'px' });
  expect(getUnitChange({}, 'vh')).toEqual({ minHeight: 300, minHeightUnit: 'vh' });
});
