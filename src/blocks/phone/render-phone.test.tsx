/*
 * Checks the exact HTML of `renderPhone` for texts with and without a number, row by row.
 */
import { expect, test } from 'vitest';
import { renderToString } from '@/platform';
import { renderPhone } from './render-phone';

const prefix = (text: string) => `<span class="phone-prefix">${text}</span>`;
const link = (digits: string, text: string) => `<a href="tel:${digits}">${text}</a>`;

// A sign counts only directly before a digit: in '+ 5' the plus goes to the prefix and the link is
// `tel:5`. A prefix of mere spaces is dropped, as in '  555'.
test.each([
  ['555-010-0199', link('5550100199', '555-010-0199')],
  ['Mobile: 555 010', prefix('Mobile: ') + link('555010', '555 010')],
  ['Office +44 (0)20 555', prefix('Office ') + link('+44020555', '+44 (0)20 555')],
  ['(555) 010 ext. 7', link('5550107', '(555) 010 ext. 7')],
  ['a/5', prefix('a') + link('5', '/5')],
  ['+ 5', prefix('+ ') + link('5', '5')],
  ['5+3', link('53', '5+3')],
  ['  555', link('555', '555')],
  ['Fax\n+555\n010', prefix('Fax\n') + link('+555010', '+555\n010')],
  ['call me <b>', 'call me &lt;b&gt;'],
])('%j', (text, html) => {
  expect(renderToString(renderPhone(text))).toBe(html);
});
