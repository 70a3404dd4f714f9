/*
 * Puts random edits through chunked lists and plain arrays side by side, and compares every
 * version only at the end, so an edit that altered chunks shared with an older list would show.
 */
import { expect, test } from 'vitest';
import { Random, seed } from '@/testing';
import { LongList } from './long-list';

test(`every version of a long list reads like a plain one (SEED=${seed})`, () => {
  const { number: random, pick, list: listOf } = new Random(seed);
  let next = 0;
  const make = () => next++;
  const plain = Array.from({ length: 1500 }, make);
  const versions = [{ list: LongList.of(plain), plain }];
  for (let step = 0; step < 150; step++) {
    const { list, plain } = random(5) ? versions.at(-1)! : pick(versions);
    const start = random(plain.length + 1);
    // toSpliced would clamp a count that runs past the end; LongList.splice needs the last deleted
    // index to lie in a chunk.
    const deleteCount = Math.min(random(random(4) ? 4 : 900), plain.length - start);
    const added = listOf(random(4) ? 4 : 900, make);
    const spliced = plain.toSpliced(start, deleteCount, ...added);
    versions.push({ list: list.splice(start, deleteCount, added), plain: spliced });
    // Unlike splice, with needs an existing item.
    if (start < plain.length)
      versions.push({ list: list.with(start, -step), plain: plain.with(start, -step) });
  }
  for (const { list, plain } of versions) {
    expect(list.length).toBe(plain.length);
    expect(plain.map((_, index) => list.at(index))).toEqual(plain);
    expect([list.at(-1), list.at(plain.length)]).toEqual([undefined, undefined]);
    expect(list.items).toEqual(plain);
  }
});
