import { expect, test } from 'vitest';
import { type RichTextValue, registerFormatType, richText } from '@/content';
import { changeLink, findLinkedText, getLink, type Link } from './linked-text';
import { isValidHref } from './valid-href';

const attributes = { url: 'href', target: 'target' };
registerFormatType('core/link', { title: 'Link', tagName: 'a', className: null, attributes });

/** A text in which "|" stands at the caret, or at both ends of the selection. */
function read(marked: string): RichTextValue {
  const value = richText.create({ html: marked });
  const start = value.text.indexOf('|');
  const end = Math.max(start, value.text.lastIndexOf('|') - 1);
  const { text, formats, replacements } = richText.replace(value, /\|/g, '');
  return { text, formats, replacements, start, end };
}

function write(value: RichTextValue): string {
  const { start, end } = value;
  const marked = richText.insert(richText.insert(value, '|', end, end), '|', start, start);
  const html = richText.toHTMLString({ value: marked });
  return start === end ? html.replace('||', '|') : html;
}

const newTab = 'target="_blank" rel="noreferrer noopener"';

test.each<[before: string, change: Partial<Link>, after: string]>([
  ['a |bc| d', { url: 'x' }, 'a <a href="x">bc</a>| d'],
  ['a |bc| d', { url: 'x', opensInNewTab: true }, `a <a href="x" ${newTab}>bc</a>| d`],
  ['a |b<em>c</em>| d', { url: 'x' }, 'a <a href="x">b<em>c</em></a>| d'],
  ['a |bc| d', { url: 'x', text: 'e' }, 'a <a href="x">e</a>| d'],
  ['a |bc| d', { url: 'x', text: '' }, 'a | d'],
  ['a |d', { url: 'x' }, 'a <a href="x">x</a>|d'],
  ['a |d', { url: 'x', text: 'b' }, 'a <a href="x">b</a>|d'],
  // The rest of a link stays as long as it leads to the same place.
  [
    'a <a href="x" rel="nofollow" id="i">b|c</a>d',
    { text: 'e' },
    'a <a href="x" rel="nofollow" id="i">e</a>|d',
  ],
  [
    'a <a href="x" id="i">b|c</a>d',
    { opensInNewTab: true },
    `a <a href="x" ${newTab} id="i">bc</a>|d`,
  ],
  [`a <a href="x" ${newTab}>b|c</a>d`, { opensInNewTab: false }, 'a <a href="x">bc</a>|d'],
  ['a <a href="x" id="i">b|c</a>d', { url: 'y' }, 'a <a href="y">bc</a>|d'],
  // A neighbour keeps its own address.
  [
    '<a href="x">a</a><a href="y">b|c</a>',
    { opensInNewTab: true },
    `<a href="x">a</a><a href="y" ${newTab}>bc</a>|`,
  ],
  ['<a href="x">a</a><a href="y">b|c</a>', { url: '' }, '<a href="x">a</a>b|c'],
  // Formats and pictures of rewritten words stay.
  ['<a href="x">wo<em>r</em>|d</a>', { text: 'words' }, '<a href="x">wo<em>r</em>ds</a>|'],
  ['<a href="x">wo<em>r</em>|d</a>', { text: 'wold' }, '<a href="x">wo<em>l</em>d</a>|'],
  [
    '<a href="x"><img src="p">wo|<img src="q">rd</a>',
    { text: 'wild' },
    '<a href="x"><img src="p">wil<img src="q">d</a>|',
  ],
  ['<a href="x"><img src="p">wo|rd</a>', { text: '' }, '<a href="x"><img src="p"></a>|'],
])('of %s and %o comes %s', (before, change, after) => {
  const linked = findLinkedText(read(before));
  const value = changeLink(linked, { ...getLink(linked), ...change });
  expect(write(value)).toBe(after);
  expect(richText.getActiveFormat(value, 'core/link')).toBeUndefined();
});

test.each([
  ['https://a.org/b?c=d#e', true],
  ['mailto:jo@a.org', true],
  ['/about', true],
  ['word', true],
  ['#top', true],
  [' ', false],
  ['http:/a.org', false],
  ['https://a b.org', false],
  ['javascript:alert(1)', false],
  ['#a b', false],
])('the address "%s" seems to lead somewhere: %s', (address, expected) => {
  expect(isValidHref(address)).toBe(expected);
});
