import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { Random, seed } from '@/testing';
import { li, ol, open, p, quote, read, ul } from './post.fixture';

const { pick } = new Random(seed);

const posts = [
  [p('ab'), ul(li('cd'), li('ef', ul(li('gh'), li('i|j'))), li('kl')), quote([p('mn'), p('op')])],
  [
    ul(li('ab')),
    ol(li('cd'), li('ef')),
    quote([p('gh')]),
    quote([p('i|j')]),
    ul(li('kl', ol(li('mn')))),
  ],
  [quote([p('ab'), ul(li('cd'), li('e|f'))]), p('gh'), ul(li('ij', ul(li('kl')), ol(li('mn'))))],
];

/**
 * What each key does to the letters on the screen, whatever blocks they are in. A bar is the caret.
 */
const keys: Readonly<Record<string, (letters: string, html: string) => string>> = {
  x: (letters) => letters.replace('|', 'x|'),
  '{Enter}': (letters) => letters,
  '{Backspace}': (letters, html) => (/>\|/.test(html) ? letters : letters.replace(/.\|/, '|')),
  '{Delete}': (letters, html) => (/\|</.test(html) ? letters : letters.replace(/\|./, '|')),
  '{ArrowLeft}': (letters, html) => (/>\|/.test(html) ? letters : letters.replace(/(.)\|/, '|$1')),
  '{ArrowRight}': (letters, html) => (/\|</.test(html) ? letters : letters.replace(/\|(.)/, '$1|')),
};

const lettersOf = (html: string) => html.replace(/<[^>]*>|\n/g, '');

test.each(['ios', 'android'] as const)(
  `keys leave all letters in their order on %s, and the caret among them (SEED=${seed})`,
  // A second try would begin while the first one still types.
  { timeout: 600_000 },
  async (phone) => {
    await open(phone, ...pick(posts));
    for (let step = 0; step < 50; step++) {
      const before = read();
      const key = pick([...Object.keys(keys), '{Enter}', '{Backspace}', '{Backspace}']);
      await userEvent.keyboard(key);
      await expect
        .poll(() => lettersOf(read()), { interval: 5, message: `${key} in ${before}` })
        .toBe(keys[key](lettersOf(before), before));
    }
  },
);
