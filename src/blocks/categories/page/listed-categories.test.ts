/*
 * Runs listCategories and listOptions together and compares the resulting texts, nested and flat.
 */
import { expect, test } from 'vitest';
import { listCategories, listOptions } from './listed-categories';

/**
 * Rye comes before its parent, which must not matter, and the parent of Lost isn't listed, so Lost
 * is missing from the nested result.
 */
const categories = [
  { id: 1, parent: 0, name: ' Food &amp; drink ', count: 3 },
  { id: 2, parent: 4, name: 'Rye', count: 1 },
  { id: 3, parent: 9, name: 'Lost', count: 0 },
  { id: 4, parent: 1, name: '', count: 2 },
];

test.each<[string, boolean, readonly string[]]>([
  ['below their parents', true, ['Food & drink (3)', '___(Untitled) (2)', '______Rye (1)']],
  ['in one line', false, ['Food & drink (3)', 'Rye (1)', 'Lost (0)', '(Untitled) (2)']],
])('categories stand %s', (_, isNested, expected) => {
  const options = listOptions(listCategories(categories, isNested), true);
  // Underscores make the hard spaces visible: three for each level, so six before Rye.
  expect(options.map(({ text }) => text.replaceAll('\u00a0', '_'))).toEqual(expected);
});
