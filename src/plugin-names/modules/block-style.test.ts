import { expect, test } from 'vitest';
import { omitStyle } from './block-style';

test('takes values out of a copy of a style', () => {
  const style = { color: { text: 'red', background: 'blue' }, spacing: { blockGap: '1px' } };
  expect(omitStyle(style, 'color.text').color).toEqual({ background: 'blue' });
  expect(omitStyle(style, [['color', 'background'], 'spacing', 'border.width'])).toEqual({
    color: { text: 'red' },
  });
  expect(style.spacing).toEqual({ blockGap: '1px' });
  omitStyle(style, 'spacing', true);
  expect(style.spacing).toBeUndefined();
});
