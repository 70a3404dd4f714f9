import { beforeAll, expect, test } from 'vitest';
import { type HtmlElement, parseHTML } from '@/platform';
import { Random } from '@/testing';
import type { Block } from '../blocks/block';
import { pasteHandler, rawHandler } from './paste-handler';
import { registerSampleTypes } from './sample-types.fixture';

beforeAll(registerSampleTypes);

const tags =
  'a abbr address article b blockquote button center code constructor details div div dl dt dd em en-note fieldset figcaption figure font form h1 h2 h4 i label li li main o:p ol p p p pre section small span span strong sub summary svg table tbody td th tr u ul ul'.split(
    ' ',
  );
const attributes = [
  'class="x"',
  'style="font-weight:bold"',
  'style="font-style:italic;mso-list:l0 level2 lfo1"',
  'style="background:url(javascript:bad())"',
  'href="/x"',
  'href=" java\nscript:bad()"',
  'href="data:text/html,bad()"',
  'onclick="bad()"',
  'ONMOUSEOVER=bad()',
  'srcdoc="bad()"',
  'data-aria-level="2"',
  'role="presentation"',
];
const leaves = [
  '<br>',
  '<br><br>',
  '<hr>',
  '<img src="a.jpg" onerror="bad()">',
  '<img src="javascript:bad()">',
  '<script>bad()</script>',
  '<style>bad{}</style>',
  '<!-- bad() -->',
  '<!--more-->',
  '<iframe src="javascript:bad()"></iframe>',
  '<p style="display:none">bad()</p>',
  '<svg><title>bad()</title><script>bad()</script></svg>',
  '<math><annotation>bad()</annotation></math>',
  '<template>bad()</template>',
  '<select><option>a<option>b</select><textarea></p></textarea>',
  '<noscript><img title="</noscript><img src=x onerror=bad()>"></noscript>',
  '• ',
  '1. ',
  '[gallery ids="1"]',
  ' < > & ',
  '</p>',
  '</div></td>',
];

/** Words that a reader sees, each once, in markup that nobody would write on purpose. */
function generate(seed: number): { html: string; words: string[] } {
  const { number: random, pick } = new Random(seed);
  const words: string[] = [];
  const write = (depth: number): string => {
    let html = '';
    for (let count = 1 + random(3); count > 0; count--) {
      const kind = random(10);
      if (kind < 3) {
        words.push(`w${words.length}w`);
        html += ` ${words.at(-1)} `;
      } else if (kind < 5 || depth > 5) html += pick(leaves);
      else {
        const tag = pick(tags);
        const end = random(12) ? `</${tag}>` : '';
        html += `<${tag} ${random(2) ? pick(attributes) : ''}>${write(depth + 1)}${end}`;
      }
    }
    return html;
  };
  return { html: write(0) + write(0), words };
}

const texts = (blocks: readonly Block[]): string =>
  blocks
    .map(({ attributes: { content = '' }, innerBlocks }) => `${content} ${texts(innerBlocks)}`)
    .join('\n');

const runs = ({ localName, attributes }: HtmlElement) =>
  /^(?:script|object|embed)$/.test(localName) ||
  attributes.some(
    ({ name, value }) =>
      name.startsWith('on') || /script:|^data:text/.test(value.replace(/\s/g, '')),
  );

test('loses no visible text and lets nothing through that runs', () => {
  for (let seed = 1; seed <= 600; seed++) {
    const { html, words } = generate(seed);
    const results = {
      paste: texts(pasteHandler({ HTML: html, mode: 'BLOCKS' }) as Block[]),
      inline: pasteHandler({ HTML: html, mode: 'INLINE' }) as string,
      raw: texts(rawHandler({ HTML: html })),
    };
    for (const [name, result] of Object.entries(results)) {
      const where = `${name}, seed ${seed}: ${html}`;
      expect(result.match(/w\d+w/g)?.sort() ?? [], where).toEqual([...words].sort());
      expect(parseHTML(result).querySelectorAll('*').filter(runs), where).toEqual([]);
      if (name !== 'raw') expect(result, where).not.toContain('bad');
    }
  }
}, 30_000);
