/*
 * Runs the editing functions on short pieces of HTML and compares the result, written back as
 * HTML, with the expected markup and caret. `at` reads markup and lays a selection on it; `show`
 * turns a value back into markup and its two offsets. The rows of the tables are computed while
 * the module loads, before the first test runs.
 */
import { expect, test } from 'vitest';
import { create } from './create';
import {
  concat,
  insert,
  insertLineSeparator,
  insertObject,
  join,
  remove,
  replace,
  slice,
  split,
} from './editing';
import { registerFormats } from './formats.fixture';
import { toHTMLString } from './to-html-string';
import {
  getTextContent,
  isCollapsed,
  isEmptyLine,
  LINE_SEPARATOR,
  type RichTextValue,
} from './value';

// Has to come before `bold` and the tables, as reading HTML looks up the format types at that
// moment.
registerFormats();

/** A value with a selection. */
const at = (html: string, start?: number, end = start): RichTextValue => ({
  ...create({ html }),
  ...(start !== undefined && { start, end }),
});
const show = (value: RichTextValue) => [toHTMLString({ value }), value.start, value.end];
const bold = at('<strong>b</strong>');

// In the first row offsets 2 to 3 of `abcd` take out `c`, and the caret lands at 2 + 1 = 3.
// Offsets that are passed, as in the second row, win over the value's own selection.
test.each([
  [
    'a text over the selection',
    insert(at('a<strong>bcd</strong>', 2, 3), 'x'),
    'a<strong>b</strong>x<strong>d</strong>',
    3,
  ],
  ['a value at an offset', insert(at('ac', 0), bold, 1, 1), 'a<strong>b</strong>c', 2],
  ['equal formats that meet', insert(at('<strong>a</strong>', 1), bold), '<strong>ab</strong>', 2],
  ['where there is no selection', insert(at('a'), 'b'), 'ab', 2],
  ['nothing', remove({ ...at('abcde', 1, 3), activeFormats: [] }), 'ade', 1],
  [
    'before an object and separate elements',
    insert(at('a<img src="b"><li>c</li><li>d</li>', 1), 'x'),
    'ax<img src="b"><li>c</li><li>d</li>',
    2,
  ],
  [
    'an object',
    insertObject(at('ab', 1), { type: 'img', attributes: { src: 'c' } }),
    'a<img src="c">b',
    2,
  ],
])('inserts %s', (_, value, html, caret) => {
  expect(show(value)).toEqual([html, caret, caret]);
  expect(value.activeFormats).toBeUndefined();
});

// In the second row the caret goes to 2 behind the first dash and to 4 behind the second. In the
// third the selection starts at 0, so it stays there.
test.each([
  [at('<strong>a</strong>b'), 'a', '$&', '<strong>$&amp;</strong>b', undefined],
  [at('<em>a</em><br><br>b<br>c', 1), /\n+/g, '-', '<em>a</em>-b-c', 4],
  [at('abab', 0), /b/g, bold, 'a<strong>b</strong>a<strong>b</strong>', 0],
  [at('a1b2'), /(\d)/g, (_: string, digit: string) => digit + digit, 'a11b22', undefined],
])('replaces in %o', (value, pattern, replacement, html, caret) => {
  expect(show(replace(value, pattern, replacement))).toEqual([html, caret, caret]);
});

test('splits at the selection, and drops what is selected', () => {
  const value = at('<strong>abcd</strong>', 1, 3);
  expect(split(value)!.map(show)).toEqual([
    ['<strong>a</strong>', undefined, undefined],
    ['<strong>d</strong>', 0, 0],
  ]);
  // Offsets alone aren't enough: a value without a selection isn't split.
  expect(split(at('ab'), 1, 1)).toBeUndefined();
  const lines = create({ text: `a${LINE_SEPARATOR}b` });
  expect(split({ ...lines, start: 1, end: 1 })!.map(({ text }) => text)).toEqual(['a', 'b']);
});

// The parts begin at 0, 4 and 8. A selection from 2 to 9 covers the middle part from 0 to 3 and
// ends in the last at 9 - 8 = 1.
test.each([
  [
    2,
    9,
    [
      [2, 3],
      [0, 3],
      [0, 1],
    ],
  ],
  [
    2,
    8,
    [
      [2, 3],
      [0, undefined],
      [undefined, 0],
    ],
  ],
  [
    5,
    5,
    [
      [undefined, undefined],
      [1, 1],
      [undefined, undefined],
    ],
  ],
])('splits at a text with the selection from %i to %i', (start, end, selections) => {
  const parts = split(at('abc def ghi', start, end), ' ');
  expect(parts.map(({ text }) => text)).toEqual(['abc', 'def', 'ghi']);
  expect(parts.map((part) => [part.start, part.end])).toEqual(selections);
});

test('slices, joins and concatenates', () => {
  const value = at('a<strong>bc</strong>', 1, 2);
  expect(show(slice(value))).toEqual(['<strong>b</strong>', undefined, undefined]);
  expect(slice(at('ab'))).toEqual(at('ab'));
  expect(show(join([value]))).toEqual(show(value));
  expect(show(join([value, bold, bold], '\n'))).toEqual([
    'a<strong>bc</strong><br><strong>b</strong><br><strong>b</strong>',
    undefined,
    undefined,
  ]);
  // The two values are read separately and hold distinct format objects, yet have to come out as
  // one element.
  expect(show(concat(bold, create({ html: '<strong>c</strong>' })))[0]).toBe('<strong>bc</strong>');
  expect(concat()).toEqual(create());
});

test('lines', () => {
  const options = { multilineTag: 'li', multilineWrapperTags: ['ul'] };
  const list = create({ html: '<li>a<ul><li>bc</li></ul></li>', ...options });
  const write = (value: RichTextValue) => toHTMLString({ value, ...options });
  // The last separator before offset 3 carries the `ul`, which the new line takes over. Before
  // offset 0 there is none, so that line belongs to the outer list.
  expect(write(insertLineSeparator(list, 3, 3))).toBe('<li>a<ul><li>b</li><li>c</li></ul></li>');
  expect(write(insertLineSeparator(list, 0, 0))).toBe('<li></li><li>a<ul><li>bc</li></ul></li>');
  expect(getTextContent(create({ html: '<li>a<img src="b"></li><li>c</li>', ...options }))).toBe(
    'a\nc',
  );
  // A slash stands for a line separator.
  const isEmptyAt = (text: string, start?: number) =>
    isEmptyLine({
      ...create({ text: text.replaceAll('/', LINE_SEPARATOR) }),
      start,
      end: start,
    });
  const cases = [
    ['', 0],
    ['', undefined],
    ['a'],
    ['/a', 0],
    ['a/', 2],
    ['a//b', 2],
    ['a//b', 1],
    ['a', 1],
  ] as const;
  expect(cases.map(([text, start]) => isEmptyAt(text, start))).toEqual([
    ...[true, true, false, true, true, true, false, false],
  ]);
});

test('a caret is a selection without width', () => {
  // Without a selection both offsets are undefined and thus equal, which must not count as a
  // caret.
  expect([at('ab'), at('ab', 1), at('ab', 0, 1)].map(isCollapsed)).toEqual([false, true, false]);
});
