import { beforeEach, expect, test } from 'vitest';
import type { Attributes, Block } from '@/content';
import { createRegistry } from '@/platform';
import { blockEditorStore } from '../store';

const block = (
  clientId: string,
  innerBlocks: readonly Block[] = [],
  name = 'core/group',
  attributes: Attributes = {},
): Block => ({ clientId, name, isValid: true, attributes, innerBlocks });

let registry: ReturnType<typeof createRegistry>;
const select = () => registry.select(blockEditorStore);
const dispatch = () => registry.dispatch(blockEditorStore);

beforeEach(() => {
  registry = createRegistry([blockEditorStore]);
  dispatch().resetBlocks([
    block('1'),
    block('2', [block('2a', [block('deep', [], 'core/social-link', { service: 'mastodon' })])]),
    block('3', [], 'core/social-link'),
    block('4'),
    block('5'),
  ]);
});

test('the tree is read from every side', () => {
  const { getBlockParents, getBlockName, getBlockRootClientId, getBlockIndex } = select();
  expect(getBlockParents('deep')).toEqual(['2', '2a']);
  expect(getBlockParents('deep', true)).toEqual(['2a', '2']);
  expect(select().getBlockParentsByBlockName('deep', ['core/group'], true)).toEqual(['2a', '2']);
  expect(select().getBlockHierarchyRootClientId('deep')).toBe('2');
  expect([getBlockRootClientId('1'), getBlockRootClientId('gone')]).toEqual(['', null]);
  expect([getBlockIndex('5'), getBlockIndex('gone')]).toEqual([4, -1]);
  expect([getBlockName('deep'), getBlockName('3'), getBlockName('gone')]).toEqual([
    'core/social-link-mastodon',
    'core/social-link',
    null,
  ]);
  expect(select().getBlockNamesByClientId(['deep', 'gone', '1'])).toEqual([
    'core/social-link',
    'core/group',
  ]);
  expect([select().getGlobalBlockCount(), select().getGlobalBlockCount('core/group')]).toEqual([
    7, 5,
  ]);
  expect(select().__experimentalGetGlobalBlocksByName('core/social-link')).toEqual(['deep', '3']);
  expect(select().getClientIdsOfDescendants(['2'])).toEqual(['2a', 'deep']);
  expect(select().__unstableGetClientIdWithClientIdsTree('2a')).toEqual({
    clientId: '2a',
    innerBlocks: [{ clientId: 'deep', innerBlocks: [] }],
  });
});

test('equal questions get the identical answer while it stands', () => {
  const read = () => [
    select().getBlocksByClientId(['1', '5']),
    select().getBlocksByClientId(['1', '4']),
    select().getBlockNamesByClientId(['1', '2']),
    select().getClientIdsOfDescendants(['2']),
    select().getBlockParentsByBlockName('deep', ['core/group']),
    select().getSelectedBlockClientIds(),
    select().getBlockInsertionPoint(),
    select().__unstableGetBlockWithoutInnerBlocks('2'),
    select().getBlockOrder('gone'),
    select().getBlocks('gone'),
  ];
  dispatch().selectBlock('3');
  const before = read();
  dispatch().updateBlockAttributes('deep', { service: 'x' });
  dispatch().selectionChange('3', 'content', 1, 1);
  expect(read().map((answer, index) => answer === before[index])).toEqual(before.map(() => true));
});

test('a selection made upwards reads in the order of the document', () => {
  dispatch().multiSelect('4', '2');
  const state = select();
  expect(state.getSelectedBlockClientIds()).toEqual(['2', '3', '4']);
  expect(state.getMultiSelectedBlocksStartClientId()).toBe('4');
  expect(['1', '2', '3', '4', 'deep'].map((id) => state.isBlockMultiSelected(id))).toEqual([
    false,
    true,
    true,
    true,
    false,
  ]);
  expect(['2', '3', '4'].map((id) => state.isBlockWithinSelection(id))).toEqual([
    true,
    true,
    false,
  ]);
  expect([state.getPreviousBlockClientId(), state.getNextBlockClientId()]).toEqual(['1', '5']);
  expect([state.isAncestorMultiSelected('deep'), state.getSelectedBlockCount()]).toEqual([true, 3]);
  expect(state.getSelectedBlockClientId()).toBeNull();
  expect(state.getBlockInsertionPoint()).toEqual({ rootClientId: undefined, index: 2 });
});

test('what lies around a single selection', () => {
  expect(select().getBlockInsertionPoint()).toEqual({ rootClientId: undefined, index: 5 });
  expect(select().getLowestCommonAncestorWithSelectedBlock('2')).toBeUndefined();
  dispatch().selectBlock('deep');
  const state = select();
  expect(['2a', '2', '1'].map((id) => state.hasSelectedInnerBlock(id))).toEqual([
    true,
    false,
    false,
  ]);
  expect(['2a', '2', '1'].map((id) => state.hasSelectedInnerBlock(id, true))).toEqual([
    true,
    true,
    false,
  ]);
  expect(state.getLowestCommonAncestorWithSelectedBlock('2a')).toBe('2a');
  expect(state.getLowestCommonAncestorWithSelectedBlock('1')).toBeUndefined();
  expect(state.__experimentalGetActiveBlockIdByBlockNames(['core/group'])).toBe('2a');
  expect(state.getBlockInsertionPoint()).toEqual({ rootClientId: '2a', index: 1 });
  expect([state.getPreviousBlockClientId('1'), state.getNextBlockClientId('deep')]).toEqual([
    null,
    null,
  ]);
});

test('what is dragged is known above and below it', () => {
  const above = (deep?: boolean) =>
    ['2', '2a'].filter((id) => select().hasDraggedInnerBlock(id, deep));
  dispatch().startDraggingBlocks(['2a']);
  expect(above()).toEqual(['2']);
  expect(['2', '2a', 'deep'].filter((id) => select().isAncestorBeingDragged(id))).toEqual(['deep']);
  dispatch().startDraggingBlocks(['deep']);
  expect([above(), above(true)]).toEqual([['2a'], ['2', '2a']]);
  dispatch().stopDraggingBlocks();
  expect([above(true), select().isDraggingBlocks()]).toEqual([[], false]);
});
