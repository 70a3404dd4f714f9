import { expect, test } from 'vitest';
import { type HtmlElement, type HtmlText, parseHTML } from '@/platform';
import { create } from './create';
import { registerFormats } from './formats.fixture';
import { toHTMLString } from './to-html-string';
import { LINE_SEPARATOR } from './value';

registerFormats();

const lines = { multilineTag: 'li', multilineWrapperTags: ['ul', 'ol'] };
const write = (html: string, options = {}) =>
  toHTMLString({ value: create({ html, ...options }), ...options });

test.each([
  ['', ''],
  ['a &lt; b &amp; c&nbsp;d', 'a < b & c\u00a0d'],
  ['a<br>b', 'a\nb'],
  ['<strong>a<em>b</em></strong>c<em>d</em>', 'abcd'],
  ['<a href="?a=1&amp;b=2" target="_blank" rel="noopener">a</a>', 'a'],
  ['<x-y data-x="&quot;&lt;">a</x-y><sub>1</sub><sub>2</sub>', 'a12'],
  ['<mark style="background-color:red;font:1px a b" class="has-inline-color x">a</mark>', 'a'],
  ['<a href="#"><img src="a.jpg" alt=""></a>b<a id="c"></a>', '\uFFFCb\uFFFC'],
  ['long<wbr>word<i class="icon"></i>', 'long\uFFFCword\uFFFC'],
  ['<script src="a.js" async="">a < "é" && b</script>a', '\uFFFCa'],
  ['<style>a > b{}</style><textarea>\n\na</textarea>', '\uFFFC\uFFFC'],
  ['a<!--more Read on--><em>b<!--nextpage--></em>', 'a\uFFFCb\uFFFC'],
  ['<svg viewBox="0 0 1 1"><g></g><path d="M0 0"></path></svg>a', '\uFFFCa'],
])('reads %s and writes it again', (html, text) => {
  expect(create({ html }).text).toBe(text);
  expect(write(html)).toBe(html);
});

test.each([
  ['a\n\n\tb  c\ufeff\ufffc', 'a b  c'],
  ['a\nb<pre><code>c\n\td</code></pre>\ne', 'a b<pre><code>c<br>\td</code></pre> e'],
  ['a<strong></strong><!--b-->', 'a'],
  [
    '<em data-rich-text-x="1" onclick="a()">a</em>',
    '<em data-disable-rich-text-onclick="a()">a</em>',
  ],
  ['<b a"b="1" c="2">a</b>', '<b c="2">a</b>'],
  [
    '<span class="a has-inline-color">a</span>',
    '<mark style="background-color:transparent" class="has-inline-color a">a</mark>',
  ],
  ['<script data-rich-text-script="1%20%3C%202">x</script>', '<script>1 < 2</script>'],
  ['<script data-rich-text-script="%">x</script>', '<script>%</script>'],
])('makes %s sound', (html, written) => {
  expect(write(html)).toBe(written);
  expect(write(written)).toBe(written);
});

test('keeps white space where it means something', () => {
  const html = 'a\n\tb<pre>\n\nc</pre>';
  expect(create({ html, preserveWhiteSpace: true }).text).toBe('a\n\tb\nc');
  expect(write(html, { preserveWhiteSpace: true })).toBe(html);
});

test.each([
  ['<li>a</li><li></li><li>b<br>c</li>', 'a||b\nc'],
  ['<li>a<ul><li>b<ol><li>c</li><li>d</li></ol></li></ul></li><li>e</li>', 'a|b|c|d|e'],
  ['<li><strong>a</strong><ul><li>b</li></ul><ul><li>c</li></ul></li>', 'a|b|c'],
])('reads the lines of %s and writes them again', (html, text) => {
  expect(create({ html, ...lines }).text.replaceAll(LINE_SEPARATOR, '|')).toBe(text);
  expect(write(html, lines)).toBe(html);
});

test('a line that lost the one around it keeps its place and its text', () => {
  const { text, replacements, formats } = create({
    html: '<li>a<ul><li>b<ol><li>c</li><li>d</li></ol></li></ul></li>',
    ...lines,
  });
  const value = {
    text: text.slice(0, 1) + text.slice(3),
    formats: formats.slice(2),
    replacements: [undefined, ...replacements.slice(3)],
  };
  expect(toHTMLString({ value, ...lines })).toBe('<li>a<ol><li>c</li><li>d</li></ol></li>');
});

test('what nests too deep for formats stays in one object', () => {
  const html = `${'<b>a'.repeat(5000)}${'</b>'.repeat(5000)}`;
  expect(write(html)).toBe(html);
});

test('plain text stays as it is', () => {
  expect(create({ text: 'a\t\uFFFC', html: 'b' }).text).toBe('a\t\uFFFC');
  expect(toHTMLString({ value: create({ text: '<b> & "c"\n' }) })).toBe('&lt;b&gt; &amp; "c"<br>');
});

test('characters in one element share its format', () => {
  const { formats } = create({ html: '<strong>a<em>b</em></strong>c' });
  const [[bold]] = formats as any;
  expect(formats[1]).toEqual([bold, { type: 'core/italic', tagName: 'em' }]);
  expect(formats[1]![0]).toBe(bold);
  expect(formats[2]).toBeUndefined();
});

test('a link keeps its known and its unknown attributes apart', () => {
  const { formats, replacements } = create({ html: '<a href="b" rel="c">a</a><img src="d">' });
  expect(formats[0]).toEqual([
    {
      type: 'core/link',
      tagName: 'a',
      attributes: { url: 'b' },
      unregisteredAttributes: { rel: 'c' },
    },
  ]);
  expect(replacements[1]).toEqual({ type: 'img', attributes: { src: 'd' } });
});

test('finds a selection of the tree in the text', () => {
  const element = parseHTML('a\n\nb<strong>cd</strong><br>e');
  const [first, strong] = element.childNodes as [HtmlText, HtmlElement];
  const selection = (range: object) => {
    const { start, end } = create({ element, range: range as any });
    return [start, end];
  };
  expect(
    selection({ startContainer: first, startOffset: 3, endContainer: strong, endOffset: 1 }),
  ).toEqual([2, 5]);
  expect(
    selection({ startContainer: element, startOffset: 1, endContainer: element, endOffset: 4 }),
  ).toEqual([3, 7]);
});

test('an edited element has placeholders and padding', () => {
  const element = parseHTML(
    '<i data-rich-text-placeholder="x">b</i>a<br><br data-rich-text-line-break="true">',
  );
  expect(create({ element, __unstableIsEditableTree: true }).text).toBe('a\n');
});
