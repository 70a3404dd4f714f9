import type { LongList } from './long-list';

type Order = LongList<string>;

/**
 * Finds where an id stands in an order list without searching the list: it looks where the id
 * stood last. Everything is checked against the list, so what is remembered may be out of date.
 */
export class Positions {
  private readonly last = new Map<string, number>();
  /** By how much the latest id had moved: its neighbours have mostly moved alike. */
  private drift = 0;

  /** -1 when the list doesn't hold the id. */
  indexOf(order: Order, id: string): number {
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

  private learn({ items }: Order, id: string): number {
    for (let index = 0; index < items.length; index++) this.last.set(items[index], index);
    return this.last.get(id) ?? -1;
  }
}

function nearestIndexOf(order: Order, id: string, from: number): number {
  const reach = Math.max(from, order.length - from);
  for (let distance = 1; distance <= reach; distance++) {
    if (order.at(from - distance) === id) return from - distance;
    if (order.at(from + distance) === id) return from + distance;
  }
  return -1;
}
