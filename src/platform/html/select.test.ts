import { expect, test } from 'vitest';
import type { HtmlElement } from './nodes';
import { parseHTML } from './parse';
import { compilePlainSelector } from './select';

const body = parseHTML(`<figure class="gallery is-wide"><ul class="grid"><li class="item">
<figure><a href="#"><img class="wide" alt=""></a><figcaption class="item__caption">1</figcaption></figure>
</li></ul><a download="x">file</a><p>2</p></figure><h2 class="item">3</h2><P>4</P>
<svg><linearGradient/></svg>`);
const ids = (elements: readonly HtmlElement[]) =>
  elements.map((element) => `${element.localName} ${element.textContent.trim()}`);

test.each([
  ['img', ['img ']],
  ['figure > a', ['a ', 'a file']],
  ['h1,h2,p', ['p 2', 'h2 3', 'p 4']],
  ['a:not([download])', ['a ']],
  ['a[download]', ['a file']],
  ['.item', ['li 1', 'h2 3']],
  ['figure.gallery ul.grid .item figcaption', ['figcaption 1']],
  ['ul > * img.wide', ['img ']],
  ['figure img, figure video', ['img ']],
])('selects %s by itself', (selector, expected) => {
  expect(compilePlainSelector(selector)).toBeDefined();
  expect(ids(body.querySelectorAll(selector))).toEqual(expected);
  expect(body.querySelector(selector)).toBe(body.querySelectorAll(selector)[0]);
});

test('selects anything else too', () => {
  expect(ids(body.querySelectorAll('figure > :first-child, p:nth-of-type(1)'))).toEqual([
    'ul 1',
    'a ',
    'p 2',
    'p 4',
  ]);
  expect(body.querySelector('[alt=""]')?.closest('li')?.matches('li:only-child')).toBe(true);
  expect(body.getElementsByTagName('FIGURE')).toHaveLength(2);
});
