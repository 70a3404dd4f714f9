import { beforeAll, expect, test } from 'vitest';
import { richText } from '@/content';
import {
  filterAttribute,
  findColors,
  fromNativeColors,
  getActiveColors,
  setColor,
  textColorName,
  toNativeColors,
} from './inline-color';

const palette = [
  { name: 'Sea', slug: 'sea', color: '#0f6b8a' },
  { name: 'Sun', slug: 'sun', color: '#f2c14e' },
  { name: 'Paper', slug: 'accent1', color: '#fff' },
];
const clear = 'background-color:rgba(0, 0, 0, 0)';
const sea = `style="${clear};color:#0f6b8a" class="has-inline-color has-sea-color"`;

beforeAll(() =>
  richText.registerFormatType(textColorName, {
    title: 'Text color',
    tagName: 'mark',
    className: 'has-inline-color',
    attributes: { style: 'style', class: 'class' },
    __unstableFilterAttributeValue: filterAttribute,
  }),
);

const read = (html: string, start: number, end = start) => ({
  ...richText.create({ html }),
  start,
  end,
});

test.each([
  ['one two', 0, 3, '#0f6b8a', `<mark ${sea}>one</mark> two`],
  [
    'one two',
    0,
    3,
    '#123',
    `<mark style="${clear};color:#123" class="has-inline-color">one</mark> two`,
  ],
  [`<mark ${sea}>one</mark> two`, 0, 3, undefined, 'one two'],
  ['<mark class="has-inline-color" style="background-color:#ff0">one</mark>', 0, 3, '', 'one'],
  [`one<mark ${sea}> </mark>`, 4, 4, undefined, 'one '],
  ['one ', 4, 4, '#0f6b8a', `one<mark ${sea}> </mark>`],
  [
    '<mark class="has-inline-color" style="background-color: #ff0; font: 1px a b">one</mark>',
    0,
    3,
    '#0f6b8a',
    '<mark style="background-color:#ff0;color:#0f6b8a" class="has-inline-color has-sea-color">one</mark>',
  ],
])('%s, %i to %i in %s', (html, start, end, color, expected) => {
  const changed = setColor(read(html, start, end), color, palette);
  expect(richText.toHTMLString({ value: changed })).toBe(expected);
  // At a caret it is also for what is typed next.
  if (start === end) expect(getActiveColors(changed, textColorName, palette).color).toBe(color);
});

test('finds the colours of a text that was coloured elsewhere', () => {
  const colorsOf = (attributes: string) =>
    getActiveColors(read(`<mark ${attributes}>one</mark>`, 0, 3), textColorName, palette);
  expect(colorsOf('class="has-inline-color has-sun-color"')).toEqual({ color: '#f2c14e' });
  expect(
    colorsOf('class="has-inline-color" style="color : red; background-color: rgb(1, 2, 3)"'),
  ).toEqual({ color: 'red', backgroundColor: 'rgb(1, 2, 3)' });
  expect(colorsOf('class="has-inline-color has-gone-color"').color).toBeUndefined();
  expect(colorsOf('class="has-inline-color has-accent-1-color"').color).toBe('#fff');
  // Where only a part has a colour, that can be reset.
  expect(findColors(read(`a <mark ${sea}>b</mark> c`, 0, 5), palette).color).toBe('#0f6b8a');
});

test.each([
  `class="has-inline-color has-sea-color"`,
  sea,
  `style="${clear};color:#123" class="has-inline-color"`,
])('writing beside it leaves <mark %s> as it is', (attributes) => {
  const value = read(`<mark ${attributes}>one</mark>`, 0);
  const native = richText.changeFormats(value, 0, 3, (list) => toNativeColors(list, palette));
  const html = fromNativeColors(richText.toHTMLString({ value: native }), palette);
  expect(html).toBe(richText.toHTMLString({ value }));
});

test.each([
  ['class="has-inline-color has-sea-color"', 'color: #0f6b8a;background-color:rgba(0,0,0,0)'],
  [sea, 'background-color:rgba(0,0,0,0);color:#0f6b8a'],
  [
    'class="has-inline-color has-accent-1-color" style="background-color: #fff0aa"',
    'color: #fff;background-color:#fff0aa',
  ],
])('the text view gets the colours of <mark %s>', (attributes, style) => {
  const { formats } = read(`<mark ${attributes}>one</mark>`, 0);
  expect(toNativeColors(formats[0]!, palette)[0].attributes?.style).toBe(style);
});
