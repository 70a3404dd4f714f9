import { convertToListItems } from '@/blocks';
import { type Block, cloneBlock, createBlock } from '@/content';

/**
 * How the items of a list change places. An item holds lists, which hold items; nearly always there
 * is one such list. Blocks keep their client ids, and with them the caret.
 */
export type Items = readonly Block[];

const isNotEmpty = ({ innerBlocks }: Block) => innerBlocks.length > 0;

/** Every item with those nested in it, as they stand on the screen. */
export const inReadingOrder = (items: Items): Items =>
  items.flatMap((item) => [
    item,
    ...item.innerBlocks.flatMap((list) => inReadingOrder(list.innerBlocks)),
  ]);

/** Puts items at the end of those nested in an item; `newList` holds them where there are none. */
function nest(item: Block, items: Items, newList: () => Block): Block {
  const list = item.innerBlocks.at(-1) ?? newList();
  const longer = { ...list, innerBlocks: [...list.innerBlocks, ...items] };
  return { ...item, innerBlocks: [...item.innerBlocks.slice(0, -1), longer] };
}

/** Nests an item in the one before it. */
export const indent = (previous: Block, item: Block): Items => [
  nest(previous, [item], () => createBlock('core/list')),
];

/** Takes a nested item out, to after the one that holds it. What followed it is nested in it. */
export function outdent(holder: Block, list: Block, index: number): Items {
  const item = list.innerBlocks[index];
  const following = list.innerBlocks.slice(index + 1);
  const left = { ...list, innerBlocks: list.innerBlocks.slice(0, index) };
  const place = holder.innerBlocks.indexOf(list);
  const longer = following.length ? nest(item, following, () => cloneBlock(list, {}, [])) : item;
  return [
    { ...holder, innerBlocks: [...holder.innerBlocks.slice(0, place), left].filter(isNotEmpty) },
    { ...longer, innerBlocks: [...longer.innerBlocks, ...holder.innerBlocks.slice(place + 1)] },
  ];
}

/** Takes all items of a nested list out, to after the one that holds it. */
export const outdentAll = (holder: Block, list: Block): Items => [
  { ...holder, innerBlocks: holder.innerBlocks.filter((inner) => inner !== list) },
  ...list.innerBlocks,
];

/** What is nested in an item goes to the end of the one before it, into the same list if it can. */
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
 * Ends a list at an empty item. What was nested in that begins the list after the new block. A list
 * has one item at least: nobody could see or touch it otherwise.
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
 * The items that take an item's place when its text is split or blocks are pasted into it. The last
 * one gets what was nested in the item. Blocks that no list can hold are left out; nothing is given
 * when they are all that was pasted.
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
