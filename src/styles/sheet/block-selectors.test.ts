import { expect, test } from 'vitest';
import type { BlockType } from '@/content';
import { getBlockCSSSelector, getBlockSelectors } from './block-selectors';

const image = {
  name: 'core/image',
  selectors: { border: '.qz-block-image img', filter: { duotone: '.qz-block-image i' } },
  supports: { color: { __experimentalDuotone: 'b' } },
} as unknown as BlockType;
const list = {
  name: 'core/list',
  selectors: {},
  supports: {
    __experimentalSelector: '.a, .b',
    __experimentalLayout: true,
    color: { __experimentalDuotone: 'img' },
    spacing: { blockGap: { __experimentalDefault: '2em' } },
    typography: { __experimentalSelector: 'p' },
  },
} as unknown as BlockType;
const named = (name: string) => ({ name, selectors: {}, supports: {} }) as unknown as BlockType;

test.each<
  [type: BlockType, target: Parameters<typeof getBlockCSSSelector>[1], own: any, nearest: any]
>([
  [named('core/paragraph'), undefined, '.qz-block-paragraph', '.qz-block-paragraph'],
  [named('vantrel/contact-info'), ['root'], '.qz-block-vantrel-contact-info', expect.anything()],
  [named('mycore/block'), 'root', '.qz-block-myblock', '.qz-block-myblock'],
  [named('core/paragraph'), '', null, null],
  [image, 'root', '.qz-block-image', '.qz-block-image'],
  [image, 'border', '.qz-block-image img', '.qz-block-image img'],
  [image, ['filter', 'duotone'], '.qz-block-image i', '.qz-block-image i'],
  [image, 'filter', null, '.qz-block-image'],
  [image, 'color', null, '.qz-block-image'],
  [list, 'typography', '.a p, .b p', '.a p, .b p'],
  [list, 'typography.fontSize', null, '.a p, .b p'],
  [list, 'spacing', null, '.a, .b'],
])('%o has for %j the selector %j, at least %j', (type, target, own, nearest) => {
  expect(getBlockCSSSelector(type, target)).toBe(own);
  expect(getBlockCSSSelector(type, target, { fallback: true })).toEqual(nearest);
});

test('knows where the styles of a type go', () => {
  const styles = [{ name: 'rounded', label: 'Rounded' }];
  const selectors = getBlockSelectors([image, list], (name) =>
    name === 'core/image' ? styles : undefined,
  );
  expect(selectors).toEqual({
    'core/image': {
      name: 'core/image',
      selector: '.qz-block-image',
      duotoneSelector: '.qz-block-image i',
      featureSelectors: image.selectors,
      hasLayoutSupport: false,
      styleVariationSelectors: { rounded: '.is-style-rounded.qz-block-image' },
    },
    'core/list': {
      name: 'core/list',
      selector: '.a, .b',
      duotoneSelector: '.a img, .b img',
      fallbackGapValue: '2em',
      featureSelectors: { root: '.a, .b', typography: '.a p, .b p' },
      hasLayoutSupport: true,
    },
  });
});
