import { expect, it } from 'vitest';
import { generateAnchor, setAnchor, updateAnchor } from './anchors';

it.each([
  ['Hello, World!', 'hello-world'],
  ['  -- Intro -- ', 'intro'],
  ['<b>Bold</b> &amp; more', 'bold-more'],
  ['One<br>two', 'one-two'],
  ['Ça va? Très bien', 'ca-va-tres-bien'],
  ['Привет мир', 'привет-мир'],
  ['snake_case', 'snake-case'],
  ['Итоги 2023', 'итоги-2023'],
  ['𠮷 😀 x', '𠮷-x'],
  ['!!!', null],
])('makes of "%s" the anchor %s', (content, anchor) => {
  expect(generateAnchor('new', content)).toBe(anchor);
});

it('gives each heading an anchor of its own', () => {
  setAnchor('1', 'intro');
  setAnchor('2', 'intro-1');
  expect(generateAnchor('3', 'Intro')).toBe('intro-2');
  expect(generateAnchor('1', 'Intro')).toBe('intro');
  setAnchor('2', null);
  setAnchor('1', 'intro');
  expect(generateAnchor('3', 'Intro')).toBe('intro-1');
});

it.each([
  [{ content: 'Part one', anchor: 'part-one' }, 'Part two', 'part-two'],
  [{ content: 'Part one' }, 'Part two', 'part-two'],
  [{ content: 'Part one', anchor: 'chosen' }, 'Part two', 'chosen'],
  [{ content: 'Part one', anchor: 'chosen' }, '', null],
])('changes with %o and the new text "%s" to the anchor %s', (attributes, content, anchor) => {
  expect(updateAnchor('4', attributes, content)).toBe(anchor);
});
