/*
 * Checks a drop in two steps that need no screen: which index a point among boxes gives, then what
 * order of blocks a store holds after the drop. The second part builds a fresh registry for each
 * case and writes the resulting tree as text, with the children of a block in brackets.
 */
import { expect, test } from 'vitest';
import { type Block, createBlock, registerBlockType } from '@/content';
import { blockEditorStore } from '@/document';
import { createRegistry } from '@/platform';
import { type BlockDrop, dropBlocks, getNearestBlockIndex } from './drop';

/**
 * On a diagonal, so that the distance across a list counts as well as the one along it.
 */
const boxes = [0, 100, 200].map((at) => ({ x: at, y: at, width: 100, height: 100 }));
const row = boxes.map((box) => ({ ...box, y: 0 }));

// For the row, x = 90 is 10 from the end of the first box and 10 from the start of the second. The
// earlier box wins such a tie, which gives 0 + 1 = 1, or 0 when read from the right.
test.each([
  ['the upper half of a block', 0, boxes, { x: 50, y: 30 }, undefined, false],
  ['the lower half of a block', 2, boxes, { x: 150, y: 160 }, undefined, false],
  ['the end', 3, boxes, { x: 900, y: 900 }, undefined, false],
  ['a row', 1, row, { x: 90, y: 20 }, 'horizontal', false],
  ['a row that is read from the right', 0, row, { x: 90, y: 20 }, 'horizontal', true],
  ['an empty list', undefined, [], { x: 0, y: 0 }, undefined, false],
] as const)('a block dropped at %s lands before block %s', (_, index, list, point, way, isRTL) => {
  expect(getNearestBlockIndex(list, point, way, isRTL)).toBe(index);
});

registerBlockType('test/box', { title: 'Box', save: () => null });
const box = (clientId: string, ...innerBlocks: readonly Block[]): Block => ({
  ...createBlock('test/box', {}, innerBlocks),
  clientId,
});

// The target index still counts the dragged block: `a` dropped at 3 is moved to 3 - 1 = 2.
test.each<[string, BlockDrop, string]>([
  ['down', { type: 'block', srcClientIds: ['a'], targetBlockIndex: 3 }, 'b(c) d a'],
  ['up', { type: 'block', srcClientIds: ['d'], targetBlockIndex: 0 }, 'd a b(c)'],
  [
    'into a container',
    { type: 'block', srcClientIds: ['a'], targetRootClientId: 'b', targetBlockIndex: 1 },
    'b(c a) d',
  ],
  [
    'never into itself',
    { type: 'block', srcClientIds: ['b'], targetRootClientId: 'c', targetBlockIndex: 0 },
    'a b(c) d',
  ],
  [
    'new from a list',
    { type: 'inserter', blocks: [box('a')], targetBlockIndex: 1 },
    'a new b(c) d',
  ],
])('a dropped block comes %s', (_, drop, expected) => {
  const registry = createRegistry([blockEditorStore]);
  const { resetBlocks, updateBlockListSettings } = registry.dispatch(blockEditorStore);
  resetBlocks([box('a'), box('b', box('c')), box('d')]);
  for (const container of ['b', 'c']) updateBlockListSettings(container, {});
  dropBlocks(registry, drop);
  const { getBlockOrder } = registry.select(blockEditorStore);
  const show = (clientId: string): string => {
    const inside = getBlockOrder(clientId).map(show).join(' ');
    // The blocks set up here have ids of one letter, so a longer id belongs to an inserted copy.
    const name = clientId.length > 1 ? 'new' : clientId;
    return inside ? `${name}(${inside})` : name;
  };
  expect(getBlockOrder().map(show).join(' ')).toBe(expected);
});
