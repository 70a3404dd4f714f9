import { expect, test } from 'vitest';
import { getContrastAdvice } from './contrast';

const grey = (level: number) => `rgb(${level},${level},${level})`;

test.each([
  ['#777', '#fff', false, 'brighter background'],
  ['#fff', '#777', false, 'darker background'],
  [grey(118), '#fff', false, undefined],
  ['#777', '#fff', true, undefined],
  [grey(149), 'white', true, 'brighter background'],
  ['#fff', '#ffffff80', false, undefined],
  ['#fff', 'var:preset|color|lost', false, undefined],
])('%s on %s, large: %s', (text, background, isLarge, advice) => {
  const given = getContrastAdvice(text, background, isLarge);
  if (advice) expect(given).toContain(advice);
  else expect(given).toBe(undefined);
});
