import { expect, test } from 'vitest';
import { getPatternsFor, mergeByName } from './settings';

test("the editor's own patterns go first, and each shows for the post types it is meant for", () => {
  const pattern = (name: string, postTypes?: unknown) => ({ name, content: name, postTypes });
  const own = [pattern('a'), pattern('b', ['page'])];
  const merged = mergeByName(own, [
    pattern('b'),
    pattern('c', ['post', 'page']),
    pattern('d', 'post'),
  ]);
  expect(merged.map(({ name }) => name)).toEqual(['a', 'b', 'c', 'd']);
  expect(getPatternsFor('post', merged).map(({ name }) => name)).toEqual(['a', 'c']);
});
