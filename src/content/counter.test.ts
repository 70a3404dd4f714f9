import { expect, test } from 'vitest';
import { count } from './counter';

const post = `<!-- qz:paragraph {"align":"center"} -->
<p class="a > b">Don’t <b>pan</b>ic &amp; carry a towel&nbsp;🙂</p>
<!-- /qz:paragraph -->

<!-- qz:list -->
<ul><li>caf&eacute;</li><li>3.14—pi</li></ul>
<!-- /qz:list -->`;

test.each([
  [post, 'words', 8],
  [post, 'characters_including_spaces', 40],
  [post, 'characters_excluding_spaces', 34],
  [post, undefined, 8],
  ['', 'words', 0],
  ['<style>p { a: b }</style>one<br>two', 'words', 2],
  ['今日は good', 'words', 4],
])('counts %j as %s', (text, type, expected) => {
  expect(count(text, type)).toBe(expected);
});

test('leaves out the shortcodes that it is told', () => {
  const text = '[note a="b"]one[/note] [notes] two';
  expect(count(text, 'words', { l10n: { shortcodes: ['note'] } })).toBe(3);
  expect(count(text, 'words')).toBe(5);
});
