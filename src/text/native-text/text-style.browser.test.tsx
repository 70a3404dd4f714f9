import { beforeEach, expect, test } from 'vitest';
import { choosePhone } from '@/platform/device';
import { getFontSize, getLineHeight, type TextStyleProps } from './text-style';

beforeEach(() => choosePhone('android'));

test.each<[TextStyleProps, number | undefined, number | undefined]>([
  [{ tagName: 'p' }, 16, undefined],
  [{ tagName: 'p', lineHeight: 1 }, 16, undefined],
  [{ tagName: 'p', lineHeight: 1, style: { lineHeight: 1.8 } }, 16, 1.8],
  [{ tagName: 'p', baseGlobalStyles: { typography: { fontSize: '1.125rem' } } }, 18, undefined],
  [{ tagName: 'h2', baseGlobalStyles: { typography: { fontSize: '1.125rem' } } }, 16, undefined],
  [
    {
      tagName: 'h2',
      style: { fontSize: '20px', lineHeight: 0.8 },
      baseGlobalStyles: { elements: { h2: { typography: { fontSize: 30, lineHeight: 2 } } } },
    },
    20,
    1,
  ],
  [
    { tagName: 'pre', style: { fontSize: 20, lineHeight: 2 }, baseGlobalStyles: { color: {} } },
    undefined,
    undefined,
  ],
])('works out the size and the line height of %j', (props, fontSize, lineHeight) => {
  expect([getFontSize(props), getLineHeight(props)]).toEqual([fontSize, lineHeight]);
});
