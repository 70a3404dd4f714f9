/*
 * These tests drive the block editor's store through a real registry and read the outcome by
 * selectors or, in places, from the raw state. Before each test the registry is made anew and
 * given the same small post, `a b(b1 b2(deep)) c d`, so no test depends on another. Changes go in
 * either as bound actions or as plain action objects handed to the reducer. Trees are compared as
 * strings of client ids, which makes a wrong order or a wrong container visible at once.
 */
import { beforeEach, expect, test } from 'vitest';
import type { Block } from '@/content';
import { createRegistry } from '@/platform';
import { blockEditorStore, type PrivateSelectors, unlock } from './store';

/**
 * The content starts out equal to the client id, so setting `content: 'a'` on block `a` changes
 * nothing, and an undone edit is easy to recognise.
 */
const block = (
  clientId: string,
  innerBlocks: readonly Block[] = [],
  name = 'test/text',
): Block => ({
  clientId,
  name,
  isValid: true,
  attributes: { content: clientId },
  innerBlocks,
});

/**
 * Replaced before each test. The helpers below look it up on every call, so they never hold on to
 * the registry of a former test.
 */
let registry: ReturnType<typeof createRegistry>;
const select = () => registry.select(blockEditorStore);
const dispatch = () => registry.dispatch(blockEditorStore);
/** Runs the reducer alone, without the actions' checks. */
const reduce = (type: string, fields: object = {}) =>
  registry.getStore(blockEditorStore)!.dispatch({ type, ...fields });
/**
 * Inner blocks follow their container in parentheses: `b` holding `b1` and `b2`, with `deep` in
 * `b2`, gives `b(b1 b2(deep))`.
 */
const names = (list: readonly Block[]): string =>
  list
    .map(
      ({ clientId, innerBlocks }) =>
        clientId + (innerBlocks.length ? `(${names(innerBlocks)})` : ''),
    )
    .join(' ');
const post = () => names(select().getBlocks());
const selection = () => [select().getSelectionStart(), select().getSelectionEnd()];

beforeEach(() => {
  registry = createRegistry([blockEditorStore]);
  dispatch().resetBlocks([
    block('a'),
    block('b', [block('b1'), block('b2', [block('deep')])]),
    block('c'),
    block('d'),
  ]);
});

// An index counts without the blocks that move: with `b` and `c` lifted out, `a d` remains, so
// index 2 is the end. Without an index, blocks go to the end of the container. New blocks take the
// place of the first client id given: replacing `c` and `a` puts `new` where `c` stood.
test.each([
  ['MOVE_BLOCKS_DOWN', { clientIds: ['b', 'c'] }, 'a d b(b1 b2(deep)) c'],
  ['MOVE_BLOCKS_DOWN', { clientIds: ['d'] }, 'a b(b1 b2(deep)) c d'],
  ['MOVE_BLOCKS_UP', { clientIds: ['c', 'd'] }, 'a c d b(b1 b2(deep))'],
  ['MOVE_BLOCKS_TO_POSITION', { clientIds: ['b', 'c'], index: 2 }, 'a d b(b1 b2(deep)) c'],
  ['MOVE_BLOCKS_TO_POSITION', { clientIds: ['a'], toRootClientId: 'b2' }, 'b(b1 b2(deep a)) c d'],
  // A branch can't be put inside itself.
  ['MOVE_BLOCKS_TO_POSITION', { clientIds: ['b'], toRootClientId: 'b2' }, 'a b(b1 b2(deep)) c d'],
  ['MOVE_BLOCKS_DOWN', { clientIds: ['b1', 'b'] }, 'a b(b1 b2(deep)) c d'],
  ['MOVE_BLOCKS_DOWN', { clientIds: ['a', 'gone'] }, 'b(b1 b2(deep)) a c d'],
  ['MOVE_BLOCKS_TO_POSITION', { clientIds: ['a', 'a'], index: 1 }, 'b(b1 b2(deep)) a c d'],
  ['INSERT_BLOCKS', { blocks: [block('new')], index: 99 }, 'a b(b1 b2(deep)) c d new'],
  ['INSERT_BLOCKS', { blocks: [block('new')], rootClientId: 'gone' }, 'a b(b1 b2(deep)) c d'],
  ['REPLACE_BLOCKS', { clientIds: ['c', 'a'], blocks: [block('new')] }, 'b(b1 b2(deep)) new d'],
  ['REPLACE_BLOCKS', { clientIds: ['c', 'c'], blocks: [block('new')] }, 'a b(b1 b2(deep)) new d'],
  ['REPLACE_BLOCKS', { clientIds: ['gone'], blocks: [block('new')] }, 'a b(b1 b2(deep)) c d'],
  // A container is taken away from around its blocks, which keep their client ids.
  [
    'REPLACE_BLOCKS',
    { clientIds: ['b'], blocks: [block('b2', [block('deep')]), block('b1')] },
    'a b2(deep) b1 c d',
  ],
  ['RESET_BLOCKS', { blocks: [block('deep', [block('b', [block('a')])])] }, 'deep(b(a))'],
  ['REMOVE_BLOCKS', { clientIds: ['b2', 'deep', 'gone', 'd'] }, 'a b(b1) c'],
])('%s %o', (type, fields, expected) => {
  reduce(type, fields);
  expect(post()).toBe(expected);
  // The same result as a flat list, containers before their inner blocks: `a b(b1) c` must read `a
  // b b1 c`. This checks the lookup by client id against the nested tree.
  expect(select().getClientIdsWithDescendants().join(' ')).toBe(
    expected.replace(/[()]/g, ' ').replace(/ +/g, ' ').trim(),
  );
});

// The state is taken once and compared by identity, so an equal copy fails too. That matters for a
// replacement of unknown blocks, which must not even store its `initialPosition`.
test('what changes nothing gives back the same state, and is no insertion', () => {
  const state = () => registry.getStore(blockEditorStore)!.state;
  const before = state();
  for (const [type, fields] of [
    ['UPDATE_BLOCK_ATTRIBUTES', { clientIds: ['a', 'gone'], attributes: { content: 'a' } }],
    ['REPLACE_BLOCKS', { clientIds: ['gone'], blocks: [block('new')], initialPosition: -1 }],
    ['MOVE_BLOCKS_TO_POSITION', { clientIds: ['a'], index: 0 }],
    ['REMOVE_BLOCKS', { clientIds: ['gone'] }],
    ['UPDATE_SETTINGS', { settings: { maxWidth: 580 } }],
    ['TOGGLE_BLOCK_HIGHLIGHT', { clientId: 'a', isHighlighted: false }],
    ['CLEAR_SELECTED_BLOCK', {}],
    ['UNKNOWN', {}],
  ] as const) {
    reduce(type, fields);
    expect(state(), type).toBe(before);
  }
});

test('a run of typing is one undo step', () => {
  const type = (attributes: object) => {
    dispatch().updateBlockAttributes('a', attributes);
    return select().isLastBlockChangePersistent();
  };
  expect([type({ content: '1' }), type({ content: '2' }), type({ content: '3' })]).toEqual([
    true,
    false,
    false,
  ]);
  dispatch().endStep();
  // `4` starts a step because the last one was ended. `5` starts another because it sets `align`
  // as well, and only setting the same attributes again continues a step.
  expect([type({ content: '4' }), type({ content: '5', align: 'left' })]).toEqual([true, true]);
});

test('what continues a step is none, and takes nothing along that comes in between', () => {
  const steps = select().getPersistentChangeCount();
  dispatch().updateBlockAttributes('a', { content: '1' });
  // Subscribed after the edit of `a`, so that edit doesn't wake it. It unsubscribes before it
  // dispatches, or its own removal would call it again.
  const leave = registry.subscribe(() => {
    leave();
    dispatch().removeBlock('d');
  });
  dispatch().continueStep(() => {
    dispatch().selectionChange('a');
    dispatch().updateBlockAttributes('b', { content: 'known by now' });
    dispatch().updateBlockAttributes('c', { content: 'known by now' });
    expect(select().getPersistentChangeCount()).toBe(steps + 1);
  });
  expect(post()).toBe('a b(b1 b2(deep)) c');
  // One step for the edit of `a`, one for the listener's removal of `d`. The edits of `b` and `c`
  // add none, and the removal must not be counted as part of them.
  expect(select().getPersistentChangeCount()).toBe(steps + 2);
});

test('plug-ins say it of the next action', () => {
  const isStep = (attributes: object) => {
    dispatch().updateBlockAttributes('a', attributes);
    return select().isLastBlockChangePersistent();
  };
  expect(isStep({ content: '1' })).toBe(true);
  dispatch().__unstableMarkLastChangeAsPersistent();
  // The same attribute of the same block would otherwise continue the step; the mark before it
  // closes that step.
  expect(isStep({ content: '2' })).toBe(true);
  dispatch().__unstableMarkNextChangeAsNotPersistent();
  expect(isStep({ align: 'right' })).toBe(false);
  dispatch().__unstableMarkNextChangeAsNotPersistent();
  // This changes no block, yet it uses up the mark, so the edit after it is a step again.
  dispatch().selectionChange('a');
  expect(isStep({ align: 'left' })).toBe(true);
});

test('what a view corrects unasked is no step, ends no run of typing, and survives an undo', () => {
  const before = select().getBlocks();
  const steps = select().getPersistentChangeCount();
  dispatch().updateBlockAttributes('a', { content: '1' });
  dispatch().changeUnasked(() => {
    dispatch().replaceInnerBlocks('deep', [block('new')]);
    // Nested on purpose: when the inner call ends, the outer one must still count as unasked for
    // the edit of `deep` that follows.
    dispatch().changeUnasked(() => dispatch().updateBlock('b1', { name: 'test/other' }));
    dispatch().updateBlockAttributes('deep', { content: 'corrected' });
  });
  dispatch().updateBlockAttributes('a', { content: '2' });
  // `1` and `2` remain one step although three corrections came between them.
  expect(select().getPersistentChangeCount()).toBe(steps + 1);
  // Puts back the blocks from before all changes, as an undo does. The typing in `a` is lost,
  // while the corrections are found again by the former blocks and laid over them.
  dispatch().resetBlocks(before);
  expect(post()).toBe('a b(b1 b2(deep(new))) c d');
  expect(select().getBlockAttributes('a')).toEqual({ content: 'a' });
  expect(select().getBlockAttributes('deep')).toEqual({ content: 'corrected' });
  expect(select().getBlockName('b1')).toBe('test/other');
});

test('the selection follows replaced blocks and never names one that is gone', () => {
  dispatch().selectionChange('c', 'content', 5, 5);
  reduce('REPLACE_BLOCKS', {
    clientIds: ['c', 'd'],
    blocks: [block('c'), block('x')],
    indexToSelect: 0,
  });
  // `c` is replaced by a block with the same client id, so the caret keeps its attribute and
  // offset.
  expect(selection()).toEqual(Array(2).fill({ clientId: 'c', attributeKey: 'content', offset: 5 }));
  reduce('REPLACE_BLOCKS', { clientIds: ['c'], blocks: [block('y'), block('z')] });
  // Without an `indexToSelect` the last new block is selected as a whole, so no attribute or
  // offset is left.
  expect(selection()).toEqual([{ clientId: 'z' }, { clientId: 'z' }]);
  reduce('MULTI_SELECT', { start: 'a', end: 'z' });
  reduce('REMOVE_BLOCKS', { clientIds: ['z'] });
  expect(selection()).toEqual([{ clientId: 'a' }, { clientId: 'a' }]);
  dispatch().selectBlock('deep');
  reduce('REMOVE_BLOCKS', { clientIds: ['b'] });
  // `deep` goes along with `b`, two levels above it, and nothing is selected afterwards.
  expect(selection()).toEqual([{}, {}]);
});

test('another entity’s blocks are no part of the post around them', () => {
  dispatch().setHasControlledInnerBlocks('a', true);
  dispatch().replaceInnerBlocks('a', [block('shared', [block('inner')])]);
  const before = select().getBlocks();
  dispatch().updateBlockAttributes('inner', { content: 'changed' });
  // Identity matters here: a new list would look like a change of the post, though only the
  // controlled blocks differ.
  expect(select().getBlocks()).toBe(before);
  expect(select().getBlock('a')?.innerBlocks).toEqual([]);
  expect(select().getBlocks('a')[0].innerBlocks[0].attributes.content).toBe('changed');
  // These changes stay when the post's own blocks come back from its history.
  dispatch().resetBlocks([block('new'), { ...before[0], attributes: {} }]);
  expect(names(select().getBlocks('a'))).toBe('shared(inner)');
  // Once `a` is no longer controlled, the blocks it held become ordinary inner blocks and show up
  // in the post.
  dispatch().setHasControlledInnerBlocks('a', false);
  expect(post()).toBe('new a(shared(inner))');
});

test('an automatic change can be taken back until something else happens', () => {
  const marks = (...steps: (() => void)[]) =>
    steps.map((step) => {
      step();
      return select().didAutomaticChange();
    });
  const mark = () => reduce('MARK_AUTOMATIC_CHANGE');
  const makeFinal = () => reduce('MARK_AUTOMATIC_CHANGE_FINAL');
  const moveCaret = () => dispatch().selectionChange('a', 'content', 1, 1);
  const layOut = () => dispatch().updateBlockListSettings('b', { orientation: 'vertical' });
  // While pending, the mark outlasts a moving caret. Once final, it still outlasts new container
  // settings, but the next move of the caret ends it.
  expect(marks(mark, moveCaret, makeFinal, layOut, moveCaret)).toEqual([
    true,
    true,
    true,
    true,
    false,
  ]);
  // Clearing the selection ends even a pending mark, and making it final afterwards doesn't bring
  // it back.
  expect(marks(mark, () => dispatch().clearSelectedBlock(), makeFinal)).toEqual([
    true,
    false,
    false,
  ]);
});

test('another post starts clean', () => {
  dispatch().selectBlock('a');
  dispatch().toggleBlockMode('a');
  dispatch().__unstableSetEditorMode('navigation');
  dispatch().updateBlockListSettings('b', {});
  // None of the former blocks is in this list, so selection, modes and container rules must go
  // with them.
  dispatch().resetBlocks([block('other')]);
  expect(select().getSelectionStart()).toEqual({});
  expect(select().isNavigationMode()).toBe(false);
  expect(select().getBlockListSettings('b')).toBeUndefined();
  expect((registry.getStore(blockEditorStore)!.state as any).blocksMode).toEqual({});
});

test('insertions are counted by what the inserter offers', () => {
  const reusable = { ...block('r1', [], 'core/block'), attributes: { ref: 12 } };
  reduce('INSERT_BLOCKS', { blocks: [reusable], time: 1, meta: { source: 'inserter_menu' } });
  reduce('INSERT_BLOCKS', { blocks: [{ ...reusable, clientId: 'r2' }, block('t')], time: 2 });
  // Reusable blocks are told apart by their `ref`, so `r1` and `r2` share one entry with the later
  // time. `test/text` counts 1, for `t` alone: the blocks set by `resetBlocks` are no insertions.
  expect((registry.getStore(blockEditorStore)!.state as any).preferences.insertUsage).toEqual({
    'core/block/12': { time: 2, count: 2 },
    'test/text': { time: 2, count: 1 },
  });
  // The second insertion has replaced the record of the first, so `r1` no longer counts even with
  // its right source.
  expect(select().wasBlockJustInserted('r1', 'inserter_menu')).toBe(false);
  expect(select().wasBlockJustInserted('t')).toBe(true);
  expect(unlock<PrivateSelectors>(select()).getLastInsertedBlocksClientIds()).toEqual(['r2', 't']);
});
