import { createBlock, getDefaultBlockName } from '@/content';
import { blockEditorStore } from '@/document';
import type { Registry } from '@/platform';
import {
  breakAt,
  handOver,
  type Items,
  indent,
  inReadingOrder,
  outdent,
  outdentAll,
} from './items';

/** The parts of the store that the functions below need. */
function open(registry: Registry) {
  const select = registry.select(blockEditorStore);
  const dispatch = registry.dispatch(blockEditorStore);

  /** Puts other items in the place of `count` items, from the first one on. */
  function replaceItems(first: string, count: number, items: Items) {
    const list = select.getBlock(select.getBlockRootClientId(first))!;
    const index = select.getBlockIndex(first);
    dispatch.updateBlock(list.clientId, {
      innerBlocks: [
        ...list.innerBlocks.slice(0, index),
        ...items,
        ...list.innerBlocks.slice(index + count),
      ],
    });
  }

  return { select, dispatch, replaceItems };
}

/** The item that a list is nested in. */
export function getHolder(select: Registry['select'], list: string | null): string | undefined {
  const { getBlockRootClientId, getBlockName } = select(blockEditorStore);
  const holder = getBlockRootClientId(list);
  return holder && getBlockName(holder) === 'core/list-item' ? holder : undefined;
}

/** The items that move together: the selected ones, where this is one of several. */
function getMoved(select: Registry['select'], clientId: string): readonly string[] {
  const selected = select(blockEditorStore).getMultiSelectedBlockClientIds();
  return selected.includes(clientId) ? selected : [clientId];
}

export function indentItem(registry: Registry, clientId: string): void {
  const { select, replaceItems } = open(registry);
  const list = select.getBlockRootClientId(clientId);
  const items = getMoved(registry.select, clientId);
  const previous = select.getPreviousBlockClientId(items[0]);
  // The nested list may not be there yet, but it would take the same blocks as this one.
  if (!list || !previous || !select.canTransferBlocks(items, list, list)) return;
  const blocks = items.map((item) => select.getBlock(item)!);
  replaceItems(previous, 1 + items.length, indent(select.getBlock(previous)!, blocks));
}

export function outdentItem(registry: Registry, clientId: string): void {
  const { select, replaceItems } = open(registry);
  const list = select.getBlockRootClientId(clientId);
  const holder = getHolder(registry.select, list);
  if (!list || !holder) return;
  const items = getMoved(registry.select, clientId);
  const index = select.getBlockIndex(items[0]);
  const isPossible =
    select.canTransferBlocks(
      select.getBlockOrder(list).slice(index),
      list,
      select.getBlockRootClientId(holder)!,
    ) &&
    (index > 0 || select.canRemoveBlock(list, holder));
  if (!isPossible) return;
  const moved = outdent(select.getBlock(holder)!, select.getBlock(list)!, index, items.length);
  replaceItems(holder, 1, moved);
}

/** Moves all items of a nested list one level out, and selects the last one. */
export function outdentList(registry: Registry, list: string): void {
  const { select, dispatch, replaceItems } = open(registry);
  const holder = getHolder(registry.select, list);
  if (!holder) return;
  const items = select.getBlockOrder(list);
  const isPossible =
    select.canTransferBlocks(items, list, select.getBlockRootClientId(holder)!) &&
    select.canRemoveBlock(list, holder);
  if (!isPossible) return;
  registry.batch(() => {
    replaceItems(holder, 1, outdentAll(select.getBlock(holder)!, select.getBlock(list)!));
    dispatch.selectBlock(items.at(-1) ?? holder);
  });
}

/** Ends a list at an empty item, whose place a new paragraph takes. */
function endList(registry: Registry, list: string, clientId: string): void {
  const { select, dispatch } = open(registry);
  const name = getDefaultBlockName();
  const isPossible =
    name &&
    select.canInsertBlockType(name, select.getBlockRootClientId(list)) &&
    select.canRemoveBlock(clientId, list);
  if (!isPossible) return;
  const between = createBlock(name);
  registry.batch(() => {
    dispatch.replaceBlocks(
      list,
      breakAt(select.getBlock(list)!, select.getBlockIndex(clientId), between),
    );
    dispatch.selectBlock(between.clientId);
  });
}

/**
 * Enter in an empty item takes it out of its list. Returns false for an item with a text, which
 * Enter splits.
 */
export function leaveList(registry: Registry, clientId: string): boolean {
  const { select } = open(registry);
  const list = select.getBlockRootClientId(clientId);
  if (!list || select.getBlockAttributes(clientId)?.content) return false;
  if (getHolder(registry.select, list)) outdentItem(registry, clientId);
  else endList(registry, list, clientId);
  return true;
}

/**
 * Backspace at the start of an item, or Delete at its end. A nested item moves one level out. Any
 * other is joined with the item above or below it. Where there is none, `mergeBlocks` joins the
 * list with its neighbours.
 */
export function mergeItem(
  registry: Registry,
  clientId: string,
  isForward: boolean,
  mergeBlocks?: (isForward: boolean) => void,
): void {
  const { select, dispatch, replaceItems } = open(registry);
  const holders = select.getBlockParentsByBlockName(clientId, 'core/list-item');
  const list = select.getBlockRootClientId(holders[0] ?? clientId)!;
  const items = inReadingOrder(select.getBlock(list)!.innerBlocks);
  const index = items.findIndex((item) => item.clientId === clientId) - (isForward ? 0 : 1);
  const [first, second] = [items[index], items[index + 1]];
  if (!first || !second) {
    mergeBlocks?.(isForward);
    return;
  }
  const container = select.getBlockRootClientId(second.clientId)!;
  if (container !== list) {
    outdentItem(registry, second.clientId);
    return;
  }
  const isPossible =
    select.canTransferBlocks(
      [second.clientId],
      list,
      select.getBlockRootClientId(first.clientId)!,
    ) && select.canMoveBlocks(select.getBlockOrder(second.clientId), second.clientId);
  if (!isPossible) return;
  const previous = select.getPreviousBlockClientId(second.clientId)!;
  registry.batch(() => {
    if (second.innerBlocks.length)
      replaceItems(previous, 2, handOver(select.getBlock(previous)!, second));
    dispatch.mergeBlocks(first.clientId, second.clientId);
  });
}
