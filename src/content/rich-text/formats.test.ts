import { expect, test, vi } from 'vitest';
import { connectScreenReader } from '@/platform';
import { create } from './create';
import {
  applyFormat,
  getActiveFormat,
  getActiveFormats,
  getActiveObject,
  removeFormat,
  toggleFormat,
} from './formats';
import { registerFormats } from './formats.fixture';
import { toHTMLString } from './to-html-string';
import type { RichTextValue } from './value';

registerFormats();

const bold = { type: 'core/bold' };
const link = (url: string) => ({ type: 'core/link', attributes: { url } });
const at = (html: string, start: number, end = start): RichTextValue => ({
  ...create({ html }),
  start,
  end,
});
const linked = '<strong><a href="1">a</a></strong><a href="1">b</a><a href="2">c</a>d';

test.each([
  ['around what only a part has', at('a<em>b</em>', 0, 2), bold, '<strong>a<em>b</em></strong>'],
  ['inside what all have', at('<em>ab</em>', 0, 1), bold, '<em><strong>a</strong>b</em>'],
  [
    'in place of another of its type',
    at('<a href="1">abc</a>', 1, 2),
    link('2'),
    '<a href="1">a</a><a href="2">b</a><a href="1">c</a>',
  ],
  [
    'to all of the link around a caret',
    at('a<a href="1">bcd</a>e', 2),
    link('2'),
    'a<a href="2">bcd</a>e',
  ],
  ['to nothing behind a link', at('<a href="1">a</a>b', 1), link('2'), '<a href="1">a</a>b'],
])('applies a format %s', (_, value, format, html) => {
  const changed = applyFormat({ ...value, activeFormats: [bold, link('3')] }, format);
  expect(toHTMLString({ value: changed })).toBe(html);
  expect(changed.activeFormats!.filter(({ type }) => type === format.type)).toEqual([format]);
  expect([changed.start, changed.end]).toEqual([value.start, value.end]);
});

test.each([
  [
    'a selection',
    at('<strong>abc</strong>', 1, 2),
    'core/bold',
    '<strong>a</strong>b<strong>c</strong>',
  ],
  ['the link around a caret', at(linked, 1), 'core/link', '<strong>a</strong>b<a href="2">c</a>d'],
  ['the tag of another editor', at('<b>ab</b>', 0, 1), 'core/bold', 'a<b>b</b>'],
  ['nothing behind it', at(linked, 3), 'core/link', linked],
])('removes a format from %s', (_, value, type, html) => {
  const joined = removeFormat(value, 'core/none');
  const changed = removeFormat({ ...joined, activeFormats: [bold, link('1')] }, type);
  expect(toHTMLString({ value: changed })).toBe(html);
  expect(changed.activeFormats!.some((format) => format.type === type)).toBe(false);
  expect(changed.formats.some((formats) => formats?.length === 0)).toBe(false);
});

test.each([
  ['inside', at('<strong>ab</strong>c', 1), ['core/bold']],
  ['before and behind', at('a<strong>b</strong>c', 2), []],
  ['at the end of the text', at('<strong>a</strong>', 1), []],
  ['at the end of a paragraph', at('<p>a<strong>b</strong></p><p>c</p>', 2), ['p']],
  ['as chosen for the next text', { ...at('<strong>ab</strong>', 1), activeFormats: [] }, []],
  ['in a selection', at('<strong><em>a</em>b</strong>c', 0, 2), ['core/bold']],
  ['in equal elements', at('<strong>a</strong><strong>b</strong>', 0, 2), ['core/bold']],
  ['beyond them', at('<strong>a</strong>b', 0, 2), []],
  ['without a selection', create({ html: '<strong>a</strong>' }), []],
])('knows the active formats %s', (_, value, types) => {
  expect(getActiveFormats(value).map(({ type }) => type)).toEqual(types);
});

test('offsets in the wrong order change what is typed next, and no text', () => {
  const value = { ...at('ab<strong>cdef</strong>gh', 3), activeFormats: [bold] };
  for (const change of [
    removeFormat(value, 'core/bold', 5, 2),
    applyFormat(value, link('1'), 5, 2),
  ])
    expect(change.formats).toBe(value.formats);
  expect(removeFormat(value, 'core/bold', 5, 2).activeFormats).toEqual([]);
});

test('an object is active when it is selected alone', () => {
  const html = 'a<img src="b">';
  expect(getActiveObject(at(html, 1, 2))).toEqual({ type: 'img', attributes: { src: 'b' } });
  expect([at(html, 1), at(html, 0, 1), at(html, 0, 2)].map(getActiveObject)).toEqual([
    ...[undefined, undefined, undefined],
  ]);
});

test('toggling tells what it has done when the format has a title', () => {
  const speak = vi.fn();
  connectScreenReader(speak);
  const once = toggleFormat(at('ab', 0, 1), { ...bold, title: 'Bold' });
  expect(getActiveFormat(once, 'core/bold')).toBeDefined();
  const twice = toggleFormat(once, { ...bold, title: 'Bold' });
  expect(toHTMLString({ value: toggleFormat(twice, bold) })).toBe('<strong>a</strong>b');
  expect(speak.mock.calls).toEqual([
    ['Bold applied.', 'assertive'],
    ['Bold removed.', 'assertive'],
  ]);
});
