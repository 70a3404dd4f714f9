/*
 * Runs the tag pattern, the attribute parser and the shortcode reader on short literal texts, and
 * times the pattern on a long one.
 */
import { expect, test } from 'vitest';
import { cpuTime } from '@/testing';
import { parseShortcodeAttributes, readShortcode, shortcodePattern } from './shortcodes';

test.each([
  ['.*', 'see [gallery ids="1"] here', true],
  ['.*', 'a [ b ] [] [/x] [[x]]', false],
  ['gallery', '[gallery]', true],
  ['gallery', '[gallery-2] [my gallery]', false],
  ['(?:audio|video)', '[video src=a]', true],
])('finds %j in %j: %s', (tag, text, expected) => {
  expect(shortcodePattern(tag).test(text)).toBe(expected);
});

test('stays quick on text that is nothing but brackets', () => {
  // No bracket here is closed, so there are 300,000 places to begin and no match. The attempts
  // stay short because each one stops at the next bracket; running on to the end would make the
  // time quadratic.
  const text = '[a '.repeat(300_000);
  expect(cpuTime(() => shortcodePattern('.*').test(text))).toBeLessThan(3000);
});

test('reads attributes as people type them', () => {
  expect(
    parseShortcodeAttributes(' ids="1, 2" Size=\'large\' link=file \u201cone two\u201d x '),
  ).toEqual({
    named: { ids: '1, 2', size: 'large', link: 'file' },
    numeric: ['one two', 'x'],
  });
});

test.each([
  ['[c a=1]<b>x</b>[/c] y', '[c a=1]<b>x</b>[/c]', '<b>x</b>'],
  ['[c] x [c]y[/c]', '[c]', undefined],
  ['[c /]y[/c]', '[c /]', undefined],
])('reads %j up to its end', (html, whole, content) => {
  const match = readShortcode('c', html, 0);
  expect(match?.content).toBe(whole);
  expect(match?.shortcode.content).toBe(content);
});
