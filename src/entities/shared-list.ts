import type { Edits } from './record';

type List = readonly unknown[];

const chunkLength = 256;

/** A long list in chunks, most of which it shares with lists that differ from it in few places. */
class SharedList {
  constructor(readonly chunks: readonly List[]) {}

  toList(): List {
    const list = ([] as List).concat(...this.chunks);
    known.set(list, this);
    return list;
  }
}

const known = new WeakMap<List, SharedList>();

function inChunks(list: List): readonly List[] {
  const chunks: List[] = [];
  for (let start = 0; start < list.length; start += chunkLength)
    chunks.push(list.slice(start, start + chunkLength));
  return chunks;
}

/**
 * The list in chunks: those of the other list as far as they fit, from the front and from the back.
 */
function chunksLike(list: List, other: readonly List[]): readonly List[] {
  const fits = (chunk: List, at: number) => chunk.every((item, index) => item === list[at + index]);
  let [first, start] = [0, 0];
  while (first < other.length && fits(other[first], start)) start += other[first++].length;
  let [last, end] = [other.length, list.length];
  while (last > first) {
    const from = end - other[last - 1].length;
    if (from < start || !fits(other[last - 1], from)) break;
    end = from;
    last--;
  }
  return [...other.slice(0, first), ...inChunks(list.slice(start, end)), ...other.slice(last)];
}

function share(value: unknown, other: unknown): unknown {
  if (!Array.isArray(value) || value.length <= 2 * chunkLength) return value;
  let shared = known.get(value);
  if (!shared) {
    const chunks = other instanceof SharedList ? chunksLike(value, other.chunks) : inChunks(value);
    shared = new SharedList(chunks);
    known.set(value, shared);
  }
  return shared;
}

const mapFields = (edits: Edits, map: (value: unknown, field: string) => unknown): Edits =>
  Object.fromEntries(Object.entries(edits).map(([field, value]) => [field, map(value, field)]));

/**
 * Values in a form in which they can be kept for long: a post's list of thousands of blocks would
 * else be kept once for every step of its history. `others` are kept values that differ little.
 */
export const shareLists = (edits: Edits, others: Edits = {}): Edits =>
  mapFields(edits, (value, field) => share(value, others[field]));

/**
 * Kept values as they were given, but with every list as a new one. By that a block editor tells a
 * list that comes back from the history from one that it gave itself a moment ago.
 */
export const readLists = (edits: Edits): Edits =>
  mapFields(edits, (value) => {
    if (value instanceof SharedList) return value.toList();
    return Array.isArray(value) ? [...value] : value;
  });
