import { expect, test } from 'vitest';
import { parseHTML } from '@/platform';
import { readAlignment } from './appearance';

const centered = 'style="text-align:center"';

test.each([
  ['<center>a<br>b</center>', `<p ${centered}>a<br>b</p>`],
  ['<h2 align="RIGHT" style="color:red">a</h2>', /style="color:red;text-align:right"/],
  [
    `<div ${centered}><p>a</p><p style="text-align:left">b</p><ul><li>c</li></ul></div>`,
    `<div ${centered}><p ${centered}>a</p><p style="text-align:left">b</p><ul><li>c</li></ul></div>`,
  ],
  [
    '<div align="center"><a><img></a><img class="alignleft"></div>',
    `<p ${centered}><a><img class="aligncenter"></a><img class="alignleft"></p>`,
  ],
  ['<div align="justify">a</div>', '<div align="justify">a</div>'],
])('gives what is in %j its alignment', (html, expected) => {
  const root = parseHTML(html);
  readAlignment(root);
  expect(root.innerHTML).toMatch(expected);
});
