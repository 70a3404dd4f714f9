import { parseFragment } from 'parse5';
import { expect, test } from 'vitest';
import { HtmlElement, type HtmlNode } from './nodes';
import { treeAdapter } from './parse';
import { readPlainHTML } from './plain-reader';

/** Every list begins with what posts are made of; the rest is rarer in the fragments too. */
const names = [
  `p div span strong em a ul li h2 h3 figure figcaption img br hr button blockquote pre video dl dt
  dd object qz-block`,
  `ol b i section details summary label code s u small big font center menu search address input
  embed source track wbr area param canvas picture ruby rt table tr td svg title select option
  textarea script template nobr form main dialog fieldset marquee`,
].map((list) => list.split(/\s+/));
const texts = [
  ['a', 'b c', ' ', '\n', 'x &amp; y', '&nbsp;', '&#8217;', 'é\u00a0', '<!--x-->', '>"'],
  `&notit;|&lt|&#0;|&#x80;|&|&bogus;|<|\ufeff|<!---->|<!--->|<!--a--b-->|<!--a--!>-->|
<!-- <!-- -->|<!-->|<!x>|</br>|</p>|<br/>|\r\n|\r|<![CDATA[x]]>|<?x?>`.split('|'),
];
const attributes = [
  [' class="a b"', ' controls', ' href="?a=1&amp;b=2&copy=3&lt"', '\n alt=""', ' data-a="<b>"'],
  ` id=x| title='q'|\tclass="c"| /|/| A="b"| a="1"b="2"| xlink:href="#"| = |"`.split('|'),
];

function makeFragments(seed: number) {
  let state = seed;
  const random = (below: number) => {
    state = (state * 48271) % 2147483647;
    return state % below;
  };
  const pick = ([common, rare]: string[][]) => {
    const list = random(30) ? common! : rare!;
    return list[random(list.length)];
  };
  const repeat = (count: number, make: () => string) =>
    Array.from({ length: count }, make).join('');

  const makeElement = (depth: number): string => {
    const name = pick(names);
    const startTag = `<${name}${repeat(random(6) ? random(2) : 3, () => pick(attributes))}>`;
    if (/^(img|br|hr|embed|input)$/.test(name)) return startTag;
    const content = repeat(random(4), () =>
      depth && random(2) ? makeElement(depth - 1) : pick(texts),
    );
    return `${startTag}${content}${random(50) ? `</${name}>` : ''}`;
  };
  return () => repeat(1 + random(2), () => makeElement(4));
}

function describe(node: HtmlNode): unknown {
  return node.nodeType === 1
    ? [node.localName, node.attributes, node.childNodes.map(describe)]
    : [node.nodeType, node.nodeValue];
}

test('gives the tree of the full parser, or nothing', () => {
  const makeFragment = makeFragments(1);
  let read = 0;
  for (let count = 0; count < 20_000; count++) {
    const html = makeFragment();
    const plain = readPlainHTML(html);
    if (!plain) continue;
    read++;
    const full = parseFragment<any>(new HtmlElement('body'), html, { treeAdapter });
    if (JSON.stringify(describe(plain)) !== JSON.stringify(describe(full)))
      expect(describe(plain), html).toEqual(describe(full));
  }
  expect(read).toBeGreaterThan(5000);
});
