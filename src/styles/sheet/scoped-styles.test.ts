/*
 * Runs small sheets through the transforms and compares the whole text, so that changed whitespace
 * would show as well. The tables take prefixing and rebasing apart; the last test mixes broken
 * sheets with a good one.
 */
import { expect, test } from 'vitest';
import { transformStyles } from './scoped-styles';

const wrapper = '.editor-styles-wrapper';

// Only the first page selector gives way to the wrapper, so "html body" keeps its body. Nested
// rules and the steps of keyframes stay as they are, for a prefix there would break them.
test.each([
  ['p{}', `${wrapper} p{}`],
  ['body{} :root .a, p{}', `${wrapper}{} ${wrapper} .a, ${wrapper} p{}`],
  ['html body{}', `${wrapper} body{}`],
  ['html-view, .body{}', `${wrapper} html-view, ${wrapper} .body{}`],
  ['@media print{ p{} }', `@media print{ ${wrapper} p{} }`],
  ['a{ &:hover{} @media print{ b{} } }', `${wrapper} a{ &:hover{} @media print{ b{} } }`],
  [
    '/* $& */ @keyframes in{ 50%{top:0} to{top:1px} }',
    '/* $& */ @keyframes in{ 50%{top:0} to{top:1px} }',
  ],
])('%j holds inside the editor alone', (css, scoped) => {
  expect(transformStyles([{ css }], wrapper)).toEqual([scoped]);
});

// The base ends in style.css, which is dropped: "../a b.png" then leaves theme/ too and has its
// space encoded.
test.each([
  ['url(images/bg.png)', 'url(https://site.example/theme/images/bg.png)'],
  [
    `url( "../a b.png" ), url('x)y.png')`,
    `url( "https://site.example/a%20b.png" ), url('https://site.example/theme/x)y.png')`,
  ],
  [
    'url(a.png), url(a.png)',
    'url(https://site.example/theme/a.png), url(https://site.example/theme/a.png)',
  ],
  ...[
    'data:image/png;base64,AA==',
    '#grad',
    '/img/a.png',
    '//cdn.example/a.png',
    'https://cdn.example/a.png',
  ].map((url) => [`url(${url})`, `url(${url})`]),
])('%s is found from everywhere', (reference, found) => {
  const style = {
    css: `a{background:${reference}}`,
    baseURL: 'https://site.example/theme/style.css',
  };
  expect(transformStyles([style])).toEqual([`a{background:${found}}`]);
});

test('leaves out what can’t be read, and no other sheet', () => {
  const styles = {
    unclosed: { css: 'a{' },
    homeless: { css: 'a{background:url(b.png)}', baseURL: 'nowhere' },
    mapped: { css: 'a{} /*# sourceMappingURL=data:application/json;odd,AA */' },
  };
  expect(transformStyles(styles, '.w')).toEqual([undefined, undefined, `.w ${styles.mapped.css}`]);
  // With neither wrapper nor base there is nothing to transform, so even the unclosed sheet comes
  // back unparsed.
  expect(transformStyles(styles)).toEqual(['a{', undefined, styles.mapped.css]);
  expect(transformStyles()).toEqual([]);
});
