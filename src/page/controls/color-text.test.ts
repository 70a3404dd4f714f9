import { expect, test } from 'vitest';
import { readColor, writeColor } from './color-text';

test.each([
  ['#1f7f9b', '#1f7f9b', 100, '#1f7f9b'],
  ['rgba(255, 0, 0, 0.5)', '#ff0000', 50, '#ff000080'],
  ['#1f7f9b00', '#1f7f9b', 0, '#1f7f9b00'],
  ['red', '#ff0000', 100, '#ff0000'],
  ['var(--gone)', '#000000', 100, '#000000'],
])('takes %s apart and writes it again', (text, hex, opacity, written) => {
  expect(readColor(text)).toEqual({ hex, opacity });
  expect(writeColor({ hex, opacity })).toBe(written);
});
