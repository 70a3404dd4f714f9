/*
 * Checks that lists put through shareLists come back from readLists with the same items, also when
 * the second borrows chunks from the first. The first is read after that, so the borrowing must
 * not change it.
 */
import { expect, test } from 'vitest';
import { readLists, shareLists } from './shared-list';

const items = (count: number, name: string) =>
  Array.from({ length: count }, (_, index) => `${name}${index}`);

test.each([
  ['a changed item', (list: string[]) => list.with(700, 'x')],
  ['items added at the front', (list: string[]) => [...items(3, 'x'), ...list]],
  ['items added at the end', (list: string[]) => [...list, ...items(600, 'x')]],
  ['items taken out of the middle', (list: string[]) => list.toSpliced(300, 500)],
  ['the same items in another order', (list: string[]) => list.toReversed()],
  ['twice the same items', (list: string[]) => [...list, ...list]],
  ['a short list', (list: string[]) => list.slice(0, 5)],
])('%s', (_, change) => {
  // 2000 items exceed the 512 up to which a list is kept as it is.
  const first = items(2000, 'a');
  const second = change(first);
  const edits = shareLists({ blocks: first, title: 'T' });
  const next = shareLists({ blocks: second }, edits);
  expect(readLists(edits)).toEqual({ blocks: first, title: 'T' });
  expect(readLists(next)).toEqual({ blocks: second });
});
