import { emptyList } from '../lists';

/** Length of a new chunk. Chunks are made anew when they have grown to more than twice as much. */
const chunkLength = 256;

function inChunks<Item>(items: readonly Item[]): readonly (readonly Item[])[] {
  if (items.length <= 2 * chunkLength) return items.length ? [items] : emptyList;
  const chunks: (readonly Item[])[] = [];
  for (let start = 0; start < items.length; start += chunkLength)
    chunks.push(items.slice(start, start + chunkLength));
  return chunks;
}

function endsOf(chunks: readonly (readonly unknown[])[]): readonly number[] {
  let end = 0;
  return chunks.map(({ length }) => {
    end += length;
    return end;
  });
}

/**
 * A list that is replaced, never changed, and may be very long. It stands in chunks that a changed
 * list shares with the former one: a post of thousands of blocks would else be copied with every
 * letter. The plain list is made when somebody reads it, once.
 */
export class LongList<Item> {
  private constructor(
    private readonly chunks: readonly (readonly Item[])[],
    /** Where each chunk ends. */
    private readonly ends = endsOf(chunks),
    private plain?: readonly Item[],
  ) {}

  static readonly empty = new LongList<never>(emptyList);

  static of<Item>(items: readonly Item[]): LongList<Item> {
    return new LongList(inChunks(items), undefined, items);
  }

  get length(): number {
    return this.ends.at(-1) ?? 0;
  }

  get items(): readonly Item[] {
    const { chunks } = this;
    this.plain ??=
      chunks.length > 1 ? ([] as readonly Item[]).concat(...chunks) : (chunks[0] ?? emptyList);
    return this.plain;
  }

  at(index: number): Item | undefined {
    const chunk = this.chunkAt(index);
    return this.chunks[chunk]?.[index - this.startOf(chunk)];
  }

  with(index: number, item: Item): LongList<Item> {
    const chunk = this.chunkAt(index);
    const changed = this.chunks[chunk].slice();
    changed[index - this.startOf(chunk)] = item;
    const chunks = this.chunks.slice();
    chunks[chunk] = changed;
    return new LongList(chunks, this.ends);
  }

  splice(start: number, deleteCount: number, added: readonly Item[]): LongList<Item> {
    if (deleteCount === this.length) return LongList.of(added);
    const { chunks } = this;
    // What is put behind the end goes into the last chunk.
    const first = Math.min(this.chunkAt(start), chunks.length - 1);
    const last = deleteCount ? this.chunkAt(start + deleteCount - 1) : first;
    const changed = [
      ...chunks[first].slice(0, start - this.startOf(first)),
      ...added,
      ...chunks[last].slice(start + deleteCount - this.startOf(last)),
    ];
    return new LongList([
      ...chunks.slice(0, first),
      ...inChunks(changed),
      ...chunks.slice(last + 1),
    ]);
  }

  private startOf(chunk: number): number {
    return chunk ? this.ends[chunk - 1] : 0;
  }

  /** The chunk that holds an index; for one behind the end, the number of chunks. */
  private chunkAt(index: number): number {
    const { ends } = this;
    let low = 0;
    let high = ends.length;
    while (low < high) {
      const middle = (low + high) >> 1;
      if (ends[middle] > index) high = middle;
      else low = middle + 1;
    }
    return low;
  }
}

/**
 * Finds where an id stands in an order list without searching the list: it looks where the id
 * stood last. Everything is checked against the list, so what is remembered may be out of date.
 */
export class Positions {
  private readonly last = new Map<string, number>();
  /** How far the latest id had moved: its neighbours have mostly moved as far. */
  private drift = 0;

  /** The index of an id in a list; -1 when it isn't there. */
  indexOf(order: LongList<string>, id: string): number {
    const last = this.last.get(id);
    if (last === undefined) return this.learn(order, id);
    if (order.at(last) === id) return last;
    let index = last + this.drift;
    if (order.at(index) !== id) {
      index = nearestIndexOf(order, id, last);
      if (index < 0) return -1;
      this.drift = index - last;
    }
    this.last.set(id, index);
    return index;
  }

  note(id: string, index: number): void {
    this.last.set(id, index);
  }

  forget(id: string): void {
    this.last.delete(id);
  }

  private learn({ items }: LongList<string>, id: string): number {
    for (let index = 0; index < items.length; index++) this.last.set(items[index], index);
    return this.last.get(id) ?? -1;
  }
}

function nearestIndexOf(order: LongList<string>, id: string, from: number): number {
  const reach = Math.max(from, order.length - from);
  for (let distance = 1; distance <= reach; distance++) {
    if (order.at(from - distance) === id) return from - distance;
    if (order.at(from + distance) === id) return from + distance;
  }
  return -1;
}
