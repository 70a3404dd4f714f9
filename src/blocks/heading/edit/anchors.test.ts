import { expect, test } from 'vitest';
import { generateAnchor, updateAnchor } from './anchors';

const taken = new Set(['intro', 'intro-1']);

test.each([
  ['Hello, World!', 'hello-world'],
  ['  -- Outro -- ', 'outro'],
  ['<b>Bold</b> &amp; more', 'bold-more'],
  ['One<br>two', 'one-two'],
  ['Ça va? Très bien', 'ca-va-tres-bien'],
  ['Привет мир', 'привет-мир'],
  ['snake_case', 'snake-case'],
  ['Итоги 2023', 'итоги-2023'],
  ['𠮷 😀 x', '𠮷-x'],
  ['!!!', null],
  ['Intro', 'intro-2'],
])('makes of "%s" the anchor %s', (content, anchor) => {
  expect(generateAnchor(content, taken)).toBe(anchor);
});

test.each([
  [{ content: 'Part one', anchor: 'part-one' }, 'Part two', 'part-two'],
  [{ content: 'Part one' }, 'Part two', 'part-two'],
  [{ content: 'Part one', anchor: 'chosen' }, 'Part two', 'chosen'],
  [{ content: 'Part one', anchor: 'chosen' }, '', null],
])('changes with %o and the new text "%s" to the anchor %s', (attributes, content, anchor) => {
  expect(updateAnchor(attributes, content, taken)).toBe(anchor);
});
