import type { Attributes, Block } from '@/content';
import { isShallowEqualArrays, isShallowEqualObjects } from '@/platform';
import { emptyList } from '../lists';
import {
  type BlockRecord,
  blocksIn,
  type Document,
  listKey,
  noteCorrection,
  withCorrection,
} from './document';
import { LongList } from './long-list';

function spliced<Item>(
  items: readonly Item[],
  start: number,
  deleteCount: number,
  added: readonly Item[],
): readonly Item[] {
  if (items.length === deleteCount) return added;
  return items.slice(0, start).concat(added, items.slice(start + deleteCount));
}

/** A list with some neighbours at another place, which counts without them. */
function moved<Item>(items: readonly Item[], start: number, count: number, place: number): Item[] {
  const next = items.slice();
  next.splice(place, 0, ...next.splice(start, count));
  return next;
}

/**
 * One change of a document, in as many steps as it needs; `finish` gives the changed document.
 * After each step the maps agree with each other, so a client id never stands in two places: a
 * block that gets a place leaves its former one.
 */
export class DocumentEdit {
  private readonly byClientId;
  private readonly attributes;
  private readonly order;
  private readonly parents;
  private readonly tree;
  private readonly positions;
  private counts;
  private controlled;
  /**
   * Blocks that were taken out of their containers. They are removed at the end, unless they get a
   * new place.
   */
  private readonly leaving = new Set<string>();

  constructor(
    private readonly document: Document,
    /**
     * Whether a view makes the change by itself. An undo that brings a block back as it was repeats
     * such a change.
     */
    private readonly isUnasked = false,
  ) {
    this.byClientId = document.byClientId.edit();
    this.attributes = document.attributes.edit();
    this.order = document.order.edit();
    this.parents = document.parents.edit();
    this.tree = document.tree.edit();
    this.positions = document.positions;
    this.counts = document.counts;
    this.controlled = document.controlledInnerBlocks;
  }

  has(container: string): boolean {
    return container === '' || this.byClientId.has(container);
  }

  containerOf(clientId: string): string | undefined {
    return this.parents.get(clientId);
  }

  orderOf(container: string): LongList<string> {
    return this.order.get(container) ?? LongList.empty;
  }

  indexOf(clientId: string): number {
    const container = this.parents.get(clientId);
    if (container === undefined) return -1;
    return this.positions.indexOf(this.orderOf(container), clientId);
  }

  /** Sets some of a block's attributes; the others stay. */
  setAttributes(clientId: string, values: Attributes): void {
    const present = this.attributes.get(clientId);
    // Entries of plug-ins stand under a symbol.
    const isSame = (key: string | symbol) => present?.[key as string] === values[key as string];
    if (!present || Reflect.ownKeys(values).every(isSame)) return;
    const attributes = { ...present, ...values };
    this.attributes.set(clientId, attributes);
    this.show({ ...(this.tree.get(clientId) as Block), attributes });
  }

  setRecord(clientId: string, fields: Partial<BlockRecord>): void {
    const present = this.byClientId.get(clientId);
    const record = { ...present!, ...fields, clientId };
    if (!present || isShallowEqualObjects(present, record)) return;
    this.replaceRecord(record, present);
    this.show({ ...(this.tree.get(clientId) as Block), ...record });
  }

  /** Makes the container hold exactly these blocks; those that are there already stay untouched. */
  setInnerBlocks(container: string, blocks: readonly Block[]): void {
    const present = this.innerBlocksOf(container);
    let start = 0;
    while (start < present.length && present[start] === blocks[start]) start++;
    let end = present.length;
    let newEnd = blocks.length;
    while (end > start && newEnd > start && present[end - 1] === blocks[newEnd - 1]) {
      end--;
      newEnd--;
    }
    const former = this.orderOf(container).items.slice(start, end);
    const changed = blocks.slice(start, newEnd);
    const ids = changed.map(({ clientId }) => clientId);
    if (isShallowEqualArrays(former, ids)) {
      for (const block of changed) this.write(block);
    } else {
      this.takeOut(former);
      this.place(changed, container, start);
    }
  }

  /**
   * Puts blocks into a container: at the index, or at the end when there is none or it lies behind
   * that.
   */
  place(blocks: readonly Block[], container: string, index?: number): void {
    for (const block of blocks) this.write(block);
    const clientIds = blocks.map(({ clientId }) => clientId);
    this.move(clientIds, container, index);
  }

  /**
   * Moves blocks to an index, which counts without them. A block that is given twice moves once, an
   * unknown one not at all.
   */
  move(given: readonly string[], container: string, index?: number): void {
    const clientIds = [...new Set(given)].filter((clientId) => this.byClientId.has(clientId));
    const order = this.orderOf(container);
    const clamp = (length: number) => Math.max(0, Math.min(index ?? length, length));
    const isHere = this.parents.get(clientIds[0]) === container && !this.leaving.has(clientIds[0]);
    const start = isHere ? this.indexOf(clientIds[0]) : -1;
    if (start >= 0 && clientIds.every((clientId, place) => order.at(start + place) === clientId)) {
      this.shift(container, start, clientIds, clamp(order.length - clientIds.length));
      return;
    }
    this.takeOut(clientIds);
    for (const clientId of clientIds) {
      this.parents.set(clientId, container);
      this.leaving.delete(clientId);
    }
    this.splice(container, clamp(this.orderOf(container).length), 0, clientIds);
  }

  /** Takes blocks into the document, without a place in any container. */
  receive(blocks: readonly Block[]): void {
    for (const block of blocks) this.write(block);
  }

  takeOut(clientIds: readonly string[]): void {
    for (let first = 0, next = 1; first < clientIds.length; first = next++) {
      const container = this.parents.get(clientIds[first]);
      if (container === undefined || this.leaving.has(clientIds[first])) continue;
      const order = this.orderOf(container);
      const start = this.positions.indexOf(order, clientIds[first]);
      // Neighbours go together: each step costs a copy of the list.
      while (next < clientIds.length && order.at(start + next - first) === clientIds[next]) next++;
      this.splice(container, start, next - first, emptyList);
      for (let index = first; index < next; index++) this.leaving.add(clientIds[index]);
    }
  }

  /** Takes out the blocks that were received and have never got a place. */
  takeOutUnplaced(): void {
    const { byClientId, parents } = this.document;
    if (byClientId.size === parents.size) return;
    for (const [clientId] of byClientId)
      if (!this.parents.has(clientId)) this.leaving.add(clientId);
  }

  setControlled(container: string, isControlled: boolean): void {
    if (Boolean(this.controlled[container]) === isControlled || !this.byClientId.has(container))
      return;
    const blocks = this.innerBlocksOf(container);
    this.controlled = { ...this.controlled, [container]: isControlled };
    if (blocks.length === 0) return;
    if (isControlled) this.tree.set(listKey(container), LongList.of(blocks));
    else this.tree.delete(listKey(container));
    const block = this.tree.get(container) as Block;
    this.show({ ...block, innerBlocks: isControlled ? emptyList : blocks });
  }

  /** Gives the changed document, and the blocks that have left it. */
  finish(): { readonly document: Document; readonly gone: ReadonlySet<string> } {
    const gone = new Set<string>();
    for (const clientId of this.leaving) this.remove(clientId, gone);
    const { document } = this;
    const next: Document = {
      ...document,
      byClientId: this.byClientId.finish(),
      attributes: this.attributes.finish(),
      order: this.order.finish(),
      parents: this.parents.finish(),
      tree: this.tree.finish(),
      counts: this.counts,
      controlledInnerBlocks: this.controlled,
    };
    return { document: isShallowEqualObjects(document, next) ? document : next, gone };
  }

  private innerBlocksOf(container: string): readonly Block[] {
    return blocksIn({ tree: this.tree, controlledInnerBlocks: this.controlled }, container);
  }

  private replaceRecord(record: BlockRecord, present?: BlockRecord): void {
    this.byClientId.set(record.clientId, record);
    if (record.name === present?.name) return;
    this.count(record.name, 1);
    if (present) this.count(present.name, -1);
  }

  private count(name: string, change: 1 | -1): void {
    if (this.counts === this.document.counts) this.counts = { ...this.counts };
    (this.counts as Record<string, number>)[name] = (this.counts[name] ?? 0) + change;
  }

  /** Makes a block what is given, wherever it stands. */
  private write(given: Block): void {
    const block = withCorrection(given);
    const { clientId } = block;
    if (this.tree.get(clientId) === block) return;
    const { attributes, innerBlocks, ...record } = block;
    const present = this.byClientId.get(clientId);
    if (!present || !isShallowEqualObjects(present, record)) this.replaceRecord(record, present);
    this.attributes.set(clientId, attributes);
    if (!present && innerBlocks.length === 0) {
      this.tree.set(clientId, block);
      return;
    }
    const isControlled = Boolean(this.controlled[clientId]);
    // A block that comes back from the history doesn't bring another entity's blocks with it.
    if (!isControlled || innerBlocks.length > 0) this.setInnerBlocks(clientId, innerBlocks);
    const shown = isControlled
      ? emptyList
      : this.orderOf(clientId).items.map((inner) => this.tree.get(inner) as Block);
    this.show(isShallowEqualArrays(shown, innerBlocks) ? block : { ...block, innerBlocks: shown });
  }

  /** Gives a block its new entry in the tree, and with it everything that holds the block. */
  private show(block: Block): void {
    let shown = block;
    for (;;) {
      const { clientId } = shown;
      if (this.isUnasked) this.noteCorrection(shown);
      this.tree.set(clientId, shown);
      const container = this.parents.get(clientId);
      if (container === undefined || this.leaving.has(clientId)) return;
      const index = this.positions.indexOf(this.orderOf(container), clientId);
      if (container === '' || this.controlled[container]) {
        const list = this.tree.get(listKey(container)) as LongList<Block>;
        this.tree.set(listKey(container), list.with(index, shown));
        return;
      }
      const holder = this.tree.get(container) as Block | undefined;
      // The container is being made; it will look for its blocks itself.
      if (!holder) return;
      const innerBlocks = holder.innerBlocks.slice();
      innerBlocks[index] = shown;
      shown = { ...holder, innerBlocks };
    }
  }

  private noteCorrection(block: Block): void {
    const former = this.tree.get(block.clientId) as Block | undefined;
    if (former && former !== block) noteCorrection(former, block);
  }

  /** Moves neighbours within one container: a long list is copied once, not twice. */
  private shift(
    container: string,
    start: number,
    clientIds: readonly string[],
    place: number,
  ): void {
    if (start === place) return;
    const { length } = clientIds;
    const order = this.orderOf(container).splice(start, length, emptyList);
    this.order.set(container, order.splice(place, 0, clientIds));
    if (container === '' || this.controlled[container]) {
      const list = this.tree.get(listKey(container)) as LongList<Block>;
      const blocks = clientIds.map((clientId) => this.tree.get(clientId) as Block);
      const changed = list.splice(start, length, emptyList).splice(place, 0, blocks);
      this.tree.set(listKey(container), changed);
      return;
    }
    const holder = this.tree.get(container) as Block;
    this.show({ ...holder, innerBlocks: moved(holder.innerBlocks, start, length, place) });
  }

  private splice(
    container: string,
    start: number,
    deleteCount: number,
    clientIds: readonly string[],
  ): void {
    if (deleteCount === 0 && clientIds.length === 0) return;
    this.order.set(container, this.orderOf(container).splice(start, deleteCount, clientIds));
    const blocks = clientIds.map((clientId, index) => {
      this.positions.note(clientId, start + index);
      return this.tree.get(clientId) as Block;
    });
    if (container === '' || this.controlled[container]) {
      const list = this.tree.get(listKey(container)) as LongList<Block> | undefined;
      this.tree.set(
        listKey(container),
        (list ?? LongList.empty).splice(start, deleteCount, blocks),
      );
      return;
    }
    const holder = this.tree.get(container) as Block | undefined;
    if (holder)
      this.show({
        ...holder,
        innerBlocks: spliced(holder.innerBlocks, start, deleteCount, blocks),
      });
  }

  private remove(clientId: string, gone: Set<string>): void {
    for (const inner of this.orderOf(clientId).items) this.remove(inner, gone);
    gone.add(clientId);
    this.count(this.byClientId.get(clientId)!.name, -1);
    this.byClientId.delete(clientId);
    this.attributes.delete(clientId);
    this.order.delete(clientId);
    this.parents.delete(clientId);
    this.tree.delete(clientId);
    this.positions.forget(clientId);
    if (!(clientId in this.controlled)) return;
    this.tree.delete(listKey(clientId));
    const { [clientId]: _, ...controlled } = this.controlled;
    this.controlled = controlled;
  }
}
