/*
 * Builds a branching history of maps, each beside a native copy, and reads all versions after the
 * last edit, when older ones must undo what was overwritten since.
 */
import { expect, test } from 'vitest';
import { PersistentMap } from './persistent-map';

test('every version keeps its entries, whatever becomes of the others', () => {
  const versions = [{ map: PersistentMap.of<number>(), entries: new Map<string, number>() }];
  for (let step = 1; step < 200; step++) {
    // Mostly the newest version is changed, but sometimes an old one.
    const from = versions[step % 7 ? versions.length - 1 : (step * 31) % versions.length];
    const edit = from.map.edit();
    const entries = new Map(from.entries);
    // Step 4 touches keys 4, 12 and 0: it sets 12 and deletes the others. In step 10 all three are
    // key 10.
    for (const key of [step, step * 3, step * 5].map((value) => `key ${value % 20}`))
      if ((step + key.length) % 3) {
        edit.set(key, step);
        entries.set(key, step);
      } else {
        edit.delete(key);
        entries.delete(key);
      }
    versions.push({ map: edit.finish(), entries });
  }
  for (const [index, { map, entries }] of versions.entries()) {
    // This may be the later version: 50 is compared with 150.
    const former = versions[(index * 7) % versions.length];
    const keys = [...entries.keys(), ...former.entries.keys()];
    const changed = keys.filter((key) => entries.get(key) !== former.entries.get(key));
    // Extra keys are allowed: a value may have changed back, or the maps may stand on different
    // native ones.
    expect([...map.changedSince(former.map)]).toEqual(expect.arrayContaining(changed));
    expect(new Map(map)).toEqual(entries);
    expect(map.size).toBe(entries.size);
    for (let index = 0; index < 20; index++) {
      expect(map.get(`key ${index}`)).toBe(entries.get(`key ${index}`));
      expect(map.has(`key ${index}`)).toBe(entries.has(`key ${index}`));
    }
  }
});

test('an edit that changes nothing gives the same map', () => {
  const map = PersistentMap.of([['a', 1]]);
  const edit = map.edit();
  edit.set('a', 1);
  edit.delete('b');
  // Identity matters: watchBlocks skips its callback for the same map.
  expect(edit.finish()).toBe(map);
});
