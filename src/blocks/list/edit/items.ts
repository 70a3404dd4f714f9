import { convertToListItems } from '@/blocks';
import { type Block, cloneBlock, createBlock } from '@/content';

/**
 * The items of a list. An item may hold lists, nearly always one, and these hold items again. The
 * functions below change their places; blocks keep their client ids, so the caret stays in its
 * text.
 */
export type Items = readonly Block[];

const isNotEmpty = ({ innerBlocks }: Block) => innerBlocks.length > 0;

/** Every item with those nested in it, as they stand on the screen. */
export const inReadingOrder = (items: Items): Items =>
  items.flatMap((item) => [
    item,
    ...item.innerBlocks.flatMap((list) => inReadingOrder(list.innerBlocks)),
  ]);

/** Adds items to those nested in an item. If there are none, `newList` makes the list for them. */
function nest(item: Block, items: Items, newList: () => Block): Block {
  const list = item.innerBlocks.at(-1) ?? newList();
  const longer = { ...list, innerBlocks: [...list.innerBlocks, ...items] };
  return { ...item, innerBlocks: [...item.innerBlocks.slice(0, -1), longer] };
}

/** Nests items in the one before them. */
export const indent = (previous: Block, items: Items): Items => [
  nest(previous, items, () => createBlock('core/list')),
];

/**
 * Moves nested items behind the one that holds them. Those below them become nested in the last one, so
 * that the order of the texts stays.
 */
export function outdent(holder: Block, list: Block, index: number, count = 1): Items {
  const items = list.innerBlocks.slice(index, index + count);
  const item = items.pop()!;
  const following = list.innerBlocks.slice(index + count);
  const left = { ...list, innerBlocks: list.innerBlocks.slice(0, index) };
  const place = holder.innerBlocks.indexOf(list);
  const longer = following.length ? nest(item, following, () => cloneBlock(list, {}, [])) : item;
  return [
    { ...holder, innerBlocks: [...holder.innerBlocks.slice(0, place), left].filter(isNotEmpty) },
    ...items,
    { ...longer, innerBlocks: [...longer.innerBlocks, ...holder.innerBlocks.slice(place + 1)] },
  ];
}

/** Moves all items of a nested list behind the item that holds the list. */
export const outdentAll = (holder: Block, list: Block): Items => [
  { ...holder, innerBlocks: holder.innerBlocks.filter((inner) => inner !== list) },
  ...list.innerBlocks,
];

/**
 * Moves what is nested in an item to the item above it: into the same list if both are of one kind.
 */
export function handOver(previous: Block, item: Block): Items {
  const list = previous.innerBlocks.at(-1);
  const [first, ...rest] = item.innerBlocks;
  const isSameList = list && list.attributes.ordered === first.attributes.ordered;
  const longer = isSameList
    ? nest(previous, first.innerBlocks, () => first)
    : { ...previous, innerBlocks: [...previous.innerBlocks, first] };
  return [
    { ...longer, innerBlocks: [...longer.innerBlocks, ...rest] },
    { ...item, innerBlocks: [] },
  ];
}

/**
 * Splits a list at an empty item, whose place the block `between` takes. Items nested in the empty
 * one begin the second list. The first list keeps at least one item, as an empty list could be
 * neither seen nor touched.
 */
export function breakAt(list: Block, index: number, between: Block): readonly Block[] {
  const before = index ? list.innerBlocks.slice(0, index) : [createBlock('core/list-item')];
  const after = [
    ...list.innerBlocks[index].innerBlocks.flatMap(({ innerBlocks }) => innerBlocks),
    ...list.innerBlocks.slice(index + 1),
  ];
  return [
    { ...list, innerBlocks: before },
    between,
    ...(after.length ? [cloneBlock(list, {}, after)] : []),
  ];
}

/**
 * The items that replace an item when its text is split or blocks are pasted into it. The last one
 * gets what was nested in the item. Pasted blocks that can't become items are left out; if none
 * can, nothing is returned.
 */
export function takePlace(
  item: Block,
  blocks: readonly Block[],
  indexToSelect = blocks.length - 1,
) {
  const converted = blocks.map((block) => convertToListItems([block]));
  const items = converted.flat();
  const last = items.at(-1);
  const isAnyLost = converted.some(({ length }) => !length);
  const isAnyPasted = items.length > blocks.filter(({ name }) => name === 'core/list-item').length;
  if (!last || (isAnyLost && !isAnyPasted)) return undefined;
  items[items.length - 1] = {
    ...last,
    innerBlocks: [...last.innerBlocks, ...item.innerBlocks],
  };
  const selected = converted.slice(0, indexToSelect + 1).flat().length - 1;
  return { items, selected };
}
