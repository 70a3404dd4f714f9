import { expect, test } from 'vitest';
import { renderToString } from '@/platform';
import { renderEmail } from './render-email';

const link = (address: string, target = address) => `<a href="mailto:${target}">${address}</a>`;
const long = (letter: string, count: number) => letter.repeat(count);

test.each([
  ['a@b.co', link('a@b.co')],
  ['a@b.co, c@d.org', `${link('a@b.co', 'a@b.co,')}, ${link('c@d.org')}`],
  ['(a@b.co)', '(a@b.co)'],
  [
    'a@b.co).  \n Or\tc+d@e-f.g.org!',
    `${link('a@b.co', 'a@b.co).')}).  \n Or\t${link('c+d@e-f.g.org', 'c+d@e-f.g.org!')}!`,
  ],
  ['write  to me @home', 'write  to me @home'],
  [' a@b.co ', ` ${link('a@b.co')} `],
  ['a@b', 'a@b'],
  ['a@b.c', 'a@b.c'],
  ['a..b@c.de', 'a..b@c.de'],
  ['.a@c.de', '.a@c.de'],
  ['é@c.de', 'é@c.de'],
  ['a@-b.de a@b.4de', 'a@-b.de a@b.4de'],
  [`${long('a', 64)}@b.co`, link(`${long('a', 64)}@b.co`)],
  [`${long('a', 65)}@b.co`, `${long('a', 65)}@b.co`],
  [`a@${long('b', 64)}.co`, `a@${long('b', 64)}.co`],
  ['<b>"a@b.co"', '&lt;b&gt;"a@b.co"'],
  ["o'neil&co@b.co", '<a href="mailto:o\'neil&amp;co@b.co">o\'neil&amp;co@b.co</a>'],
])('%j', (text, html) => {
  expect(renderToString(renderEmail(text))).toBe(html);
});
