/*
 * Reads HTML into a rich text value, changes the colours of the whole word and compares the HTML
 * that is written back. The format is registered beforehand, with the filter that adds a clear
 * ground to its style.
 */
import { beforeAll, expect, test } from 'vitest';
import { registerFormatType, richText } from '@/content';
import { highlight } from './highlight';
import { highlight as setColors } from './highlight-colors';

beforeAll(() => registerFormatType(highlight.name, highlight));

const palette = [{ name: 'Sea', slug: 'sea', color: '#0f6b8a' }];
const clear = 'background-color:rgba(0, 0, 0, 0)';
/**
 * A colour of the palette shows up as a class only, not in the style.
 */
const sea = `<mark style="${clear}" class="has-inline-color has-sea-color">one</mark>`;

test.each([
  ['one', { color: '#0f6b8a' }, sea],
  [
    'one',
    { color: '#123' },
    `<mark style="${clear};color:#123" class="has-inline-color">one</mark>`,
  ],
  [
    sea,
    { backgroundColor: '#ff0' },
    '<mark style="background-color:#ff0" class="has-inline-color has-sea-color">one</mark>',
  ],
  [sea, { color: '' }, 'one'],
  // Blanks stay, and what has no ground gets a clear one.
  [
    '<mark class="has-inline-color" style="font: 1px a">one</mark>',
    {},
    `<mark style="${clear};font: 1px a" class="has-inline-color">one</mark>`,
  ],
])('%s with %j', (html, change, expected) => {
  const value = { ...richText.create({ html }), start: 0, end: 3 };
  // Without a change setColors is left out, so the last case shows the filter alone.
  const changed = Object.keys(change).length ? setColors(value, change, palette) : value;
  expect(richText.toHTMLString({ value: changed })).toBe(expected);
});
