import { expect, test } from 'vitest';
import { cpuTime } from '@/testing';
import * as url from './index';

test.each([
  ['https://u:p@a.org:80/b/c.jpg?d=1#e', 'https:', 'a.org:80', 'b/c.jpg', 'd=1', '#e', 'c.jpg'],
  ['file:///a/b%20c.mp4', 'file:', undefined, 'a/b%20c.mp4', undefined, undefined, 'b%20c.mp4'],
  ['mailto:jo@a.org', 'mailto:', undefined, 'jo@a.org', undefined, undefined, 'jo@a.org'],
  ['a.org:80/b/', undefined, undefined, 'a.org:80/b/', undefined, undefined, undefined],
  ['//a.org', undefined, 'a.org', undefined, undefined, undefined, undefined],
])('takes %s apart', (address, ...parts) => {
  expect([
    url.getProtocol(address),
    url.getAuthority(address),
    url.getPath(address),
    url.getQueryString(address),
    url.getFragment(address),
    url.getFilename(address),
  ]).toEqual(parts);
});

test.each([
  ['', { a: 'b c' }, '?a=b%20c'],
  ['/x?context=view&_f=a+b#top', { context: 'edit', p: 2 }, '/x?context=edit&_f=a+b&p=2#top'],
  ['/x', { page: undefined, parent: null, sticky: false, list: [] }, '/x?sticky=false'],
  ['/x?a[0]=1&a[1]=2', { a: 3 }, '/x?a=3'],
  [
    '/x',
    { at: { rows: [1, { b: true }] } },
    '/x?at%5Brows%5D%5B0%5D=1&at%5Brows%5D%5B1%5D%5Bb%5D=true',
  ],
  ['/x', { search: 'half \uD83D' }, '/x?search=half%20%EF%BF%BD'],
  ['/x', {}, '/x'],
])('adds arguments to "%s"', (address, args, expected) => {
  expect(url.addQueryArgs(address, args)).toBe(expected);
});

test('reads back the arguments that it writes', () => {
  const args = { a: '1&2', b: { c: ['x', 'y'], d: { e: 'ä' } } };
  expect(url.getQueryArgs(url.addQueryArgs('/x', args))).toEqual(args);
  expect(url.getQueryArgs('?__proto__[a]=1&b[]=1&b[]=2&c')).toMatchObject({ b: ['1', '2'], c: '' });
  expect(url.hasQueryArg('?w=100%', 'w')).toBe(true);
  expect(url.hasQueryArg('?w=1', 'toString')).toBe(false);
  expect(url.removeQueryArgs('/x?a[b]=1&c=2#d', 'a')).toBe('/x?c=2#d');
  expect(() => url.getQueryArgs(`?a${'['.repeat(50_000)}`)).not.toThrow();
});

test.each([
  ['https://a.org/b?c#d', true],
  ['file:///my videos/a.mp4', true],
  ['mailto:jo@a.org', true],
  ['https://a.org is good', false],
  ['https:///b', false],
  ['Note: buy milk', false],
  ['a.org', false],
])('tells whether "%s" is an address', (text, expected) => {
  expect(url.isURL(text)).toBe(expected);
});

test('tells of a long text in good time that it is no address', () => {
  const text = 'A sentence. '.repeat(50_000);
  expect(cpuTime(() => expect(url.isURL(text)).toBe(false))).toBeLessThan(1000);
});

test.each([
  'javascript:alert(1)',
  ' JavaScript:alert(1)',
  'java\nscript:alert(1)',
  'data:text/html,x',
  'vbscript:x',
])('refuses the scheme of %j', (address) => {
  expect(url.isValidProtocol(url.getProtocol(address))).toBe(false);
});

test.each([
  ['a.jpg', false],
  ['data:image/png;base64,iVBORw0KGgo=', false],
  ['data:image/s\nvg+xml,<svg onload="alert(1)">', true],
  ['java\nscript:alert(1)', true],
])('tells whether %j could run a script', (address, expected) => {
  expect(url.isScriptAddress(address)).toBe(expected);
});

test.each([
  ['HTTPS://a.org/my pictures/1.jpg', true],
  [' http://a.org', true],
  ['a.org', false],
  ['ftp://a.org', false],
  ['java\nscript:alert("https://a.org")', false],
  [undefined, false],
])('tells whether %j leads to the web', (address, expected) => {
  expect(url.isWebAddress(address)).toBe(expected);
});

test.each([
  ['a.org', 'http://a.org'],
  [' localhost:80/a ', 'http://localhost:80/a'],
  ['medium.org/@jo.doe', 'http://medium.org/@jo.doe'],
  ['jo@a.org', 'jo@a.org'],
  ['tel:123', 'tel:123'],
  ['#top', '#top'],
  ['/about', '/about'],
  ['', ''],
])('makes a web address of "%s"', (typed, expected) => {
  expect(url.prependHTTP(typed)).toBe(expected);
});

test.each([
  [' jo@a.org', 'mailto:jo@a.org'],
  [' https://a.org ', 'https://a.org'],
  ['  ', ''],
])('takes "%s", typed into a link, for "%s"', (typed, expected) => {
  expect(url.completeAddress(typed)).toBe(expected);
});

test.each([
  ['HTTPS://a.org/b', true],
  ['tel:+123', true],
  ['a.org', false],
  ['ftp://a.org/b', false],
  ['javascript:alert(1)', false],
  ['java\nscript:alert(1)', false],
])('tells whether "%s" becomes a link without a question', (text, expected) => {
  expect(url.isLinkAddress(text)).toBe(expected);
});

test('makes texts of addresses and titles', () => {
  expect(url.cleanForSlug(' Déjà vu: a/b & “c”! ')).toBe('deja-vu-a-b-c');
  expect(url.cleanForSlug('Привет, мир')).toBe('привет-мир');
  // The accent is a character of its own.
  expect(url.cleanForSlug('X\u0301')).toBe('x');
  expect(url.safeDecodeURI('a%20b')).toBe('a b');
  expect(url.safeDecodeURI('100%')).toBe('100%');
  expect(url.filterURLForDisplay('https://www.a.org/')).toBe('a.org');
  expect(url.filterURLForDisplay('https://a.org/pictures/1.jpg', 9)).toBe('a.or….jpg');
});
