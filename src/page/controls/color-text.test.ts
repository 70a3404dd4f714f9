/*
 * Checks that colours in several CSS notations split into hex and opacity, and that writing the
 * parts gives hex again.
 */
import { expect, test } from 'vitest';
import { readColor, writeColor } from './color-text';

// Half opacity is written as 80, because 0.5 × 255 rounds to 128; full opacity adds no digits.
test.each([
  ['#1f7f9b', '#1f7f9b', 100, '#1f7f9b'],
  ['rgba(255, 0, 0, 0.5)', '#ff0000', 50, '#ff000080'],
  ['#1f7f9b00', '#1f7f9b', 0, '#1f7f9b00'],
  ['red', '#ff0000', 100, '#ff0000'],
  ['rgb(10 20 30 / 50%)', '#0a141e', 50, '#0a141e80'],
])('takes %s apart and writes it again', (text, hex, opacity, written) => {
  expect(readColor(text)).toEqual({ hex, opacity });
  expect(writeColor({ hex, opacity })).toBe(written);
});

test.each([undefined, 'var(--gone)', 'oklch(60% 0.1 200)'])('finds no parts in %s', (text) =>
  expect(readColor(text)).toBeUndefined(),
);
