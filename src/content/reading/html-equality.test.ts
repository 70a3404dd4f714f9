import { expect, test } from 'vitest';
import { isEquivalentHTML, isEquivalentOlderHTML } from './html-equality';

test.each([
  ['<p class="a b  c">x</p>', '<p class="c a b b">x</p>'],
  ['<img src="a.jpg" alt="">', '<img src="a.jpg" class=""/>'],
  ['<p id="a" style="">x</p>', '<p id="a">x</p>'],
  ['<video controls="" loop="loop" src="v"></video>', '<video loop src="v" controls></video>'],
  ['<i style="color: red; margin:0 ;"></i>', '<i style="margin:0;color:red"></i>'],
  [
    '<i style="color: rgb(1, 2, 3);background:url(data:a;b)"></i>',
    '<i style="background:url(data:a;b);color:rgb(1,2,3)"></i>',
  ],
  ['<a href="?a=1&b=2">caf&eacute; &#8217;</a>', '<a href="?a=1&amp;b=2">café ’</a>'],
  ['\n<div>\n\n<p>x</p> <hr>\n</div>\n', '<div><p>x</p><hr/></div>'],
  ['<div>\nhttps://a.example\n</div>', '<div>https://a.example</div>'],
  ['<p>one\n  two</p>', '<p>one two</p>'],
  ['<P CLASS=a>x', '<p class="a">x</p>'],
  ['<pre>\n a\n</pre>', '<pre> a\n</pre>'],
  [
    '<object data="a.pdf" aria-label="Embed of a"></object>',
    '<object data="a.pdf" aria-label="Einbettung von a"></object>',
  ],
])('%s equals %s', (stored, saved) => {
  expect(isEquivalentHTML(stored, saved)).toBe(true);
  expect(isEquivalentHTML(saved, stored)).toBe(true);
});

test.each([
  ['<p class="a b">x</p>', '<p class="a">x</p>'],
  ['<h3>x</h3>', '<h4>x</h4>'],
  ['<p>x</p>', '<p>x</p><p></p>'],
  ['<p>a b</p>', '<p>ab</p>'],
  ['<p>a&nbsp;</p>', '<p>a</p>'],
  ['<p>x<!--more--></p>', '<p>x</p>'],
  ['<video controls src="v"></video>', '<video src="v"></video>'],
  ['<a href="">x</a>', '<a>x</a>'],
  ['<i style="width:33.300000000000004%"></i>', '<i style="width:33%"></i>'],
  ['<pre>a  b</pre>', '<pre>a b</pre>'],
  ['<pre><b>a</b> <i>b</i></pre>', '<pre><b>a</b><i>b</i></pre>'],
  ['<p>x</p>', ''],
])('%s differs from %s', (stored, saved) => {
  expect(isEquivalentHTML(stored, saved)).toBe(false);
  expect(isEquivalentHTML(saved, stored)).toBe(false);
});

test('forgives a missing generated class on the root of an older form, and only there', () => {
  const saved = '<pre class="qz-block-verse lead">x</pre>';
  expect(isEquivalentHTML('<pre class="lead">x</pre>', saved)).toBe(false);
  expect(isEquivalentOlderHTML('<pre class="lead">x</pre>', saved)).toBe(true);
  expect(isEquivalentOlderHTML('<pre>x</pre>', saved)).toBe(false);
  expect(isEquivalentOlderHTML('<div><pre class="lead">x</pre></div>', `<div>${saved}</div>`)).toBe(
    false,
  );
});

test('compares what nests deeper than the call stack', () => {
  const deep = '<div>'.repeat(20_000);
  expect(isEquivalentHTML(`${deep}a`, `${deep}a `)).toBe(true);
});
