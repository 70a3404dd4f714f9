/*
 * Opens each stored post found in the folders below, writes it out again and compares the result
 * with what its file expects. A last test takes away one older form at a time to prove that some
 * post depends on it.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { beforeAll, expect, test } from 'vitest';
import { type Block, getBlockTypes, parse, serialize } from '@/content';
import { registerEveryType } from './every-type.fixture';
import { setGalleryV2Enabled } from './gallery/mode';

/** Posts as they were stored, with what is handed over after opening them. */
const posts = readdirSync(import.meta.dirname, { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.html'))
  .sort()
  .map((file) => {
    const text = readFileSync(join(import.meta.dirname, file), 'utf8');
    // A file without the separator expects its post back unchanged.
    const [stored, expected = stored] = text.split('\n=== comes back as ===\n');
    const open = (post: string) => {
      // Some hosts want galleries without image blocks.
      setGalleryV2Enabled(!file.includes('with-own-images/'));
      return serialize(parse(post));
    };
    return { file, open, stored: stored.trim(), expected: expected.trim() };
  });

// Types are registered after the posts are collected, so `open` must not be called before a test
// runs.
beforeAll(registerEveryType);

const unreadable = (blocks: readonly Block[]): readonly string[] =>
  blocks.flatMap(({ name, isValid, innerBlocks }) =>
    isValid ? unreadable(innerBlocks) : [name, ...unreadable(innerBlocks)],
  );

for (const { file, open, stored, expected } of posts)
  test(`opens ${file}`, () => {
    expect(open(stored)).toBe(expected);
    expect(open(expected), 'the second time').toBe(expected);
    expect(unreadable(parse(stored)).length > 0).toBe(file.includes('/unreadable/'));
  });

test('has a post for each older form: one that opens otherwise without it', () => {
  const unused: string[] = [];
  for (const { name, deprecated = [] } of getBlockTypes()) {
    const forms = deprecated as unknown[];
    // The space at the end keeps "list" from matching "list-item".
    const delimiter = `<!-- qz:${name.replace('core/', '')} `;
    const ownPosts = posts.filter(({ stored }) => stored.includes(delimiter));
    for (let index = 0; index < forms.length; index++) {
      // The form leaves the list in place, so parsing does without it, and returns to the same
      // index before the next one is tried.
      const removed = forms.splice(index, 1);
      const isUsed = ownPosts.some(({ open, stored, expected }) => open(stored) !== expected);
      forms.splice(index, 0, ...removed);
      if (!isUsed) unused.push(`${name}: older form ${index + 1}`);
    }
  }
  expect(unused).toEqual([]);
});
