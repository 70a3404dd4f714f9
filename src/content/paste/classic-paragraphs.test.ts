import { expect, test } from 'vitest';
import { cpuTime } from '@/testing';
import { autop, removep } from './classic-paragraphs';

test.each([
  [
    '<p>a</p><p>b<br />\nc <b>d\ne</b></p>',
    'a\n\nb\nc <b>d e</b>',
    '<p>a</p>\n\n<p>b<br>c <b>d e</b></p>',
  ],
  [
    '<h2>A</h2>\n<p>b</p>\n<ul>\n<li>c</li>\n</ul>',
    '<h2>A</h2>\n\nb\n\n<ul>\n<li>c</li>\n</ul>',
    '<h2>A</h2>\n\n<p>b</p>\n\n<ul>\n<li>c</li>\n</ul>',
  ],
  [
    '<p>a</p><!--more--><p>&nbsp;</p>',
    'a\n\n<!--more-->\n\n&nbsp;',
    '<p>a</p>\n\n<!--more-->\n\n<p>&nbsp;</p>',
  ],
])('turns the paragraphs of %j into lines and back', (html, text, again) => {
  expect(removep(html)).toBe(text);
  expect(removep(text)).toBe(text);
  expect(autop(text)).toBe(again);
});

test.each([
  '<p class="lead">a</p>',
  '<blockquote><p>a</p></blockquote>',
  '<pre>a\n\nb</pre>',
  '<p>not closed <p>b</p>',
  ' loose\n\ntext ',
])('leaves %j alone', (html) => {
  expect(removep(html)).toBe(html);
});

test('makes paragraphs in quotations', () => {
  expect(autop('<blockquote>a\n\nb<p>c</blockquote>\nd')).toBe(
    '<blockquote>\n\n<p>a</p>\n\n<p>b</p>\n\n<p>c\n\n</blockquote>\n\n<p>d</p>',
  );
});

test('stays quick on a long row of blanks', () => {
  const text = `a${' '.repeat(200_000)}b`;
  expect(cpuTime(() => expect(removep(autop(text)) === text).toBe(true))).toBeLessThan(3000);
});
