import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import {
  type Attributes,
  type Block,
  type BlockSettings,
  createBlock,
  registerBlockType,
  registerBlockVariation,
  unregisterBlockType,
  unregisterBlockVariation,
} from '@/content';
import { addFilter, createRegistry, removeFilter } from '@/platform';
import type { BlockListSettings } from '../state';
import { blockEditorStore } from '../store';

const types: Readonly<Record<string, BlockSettings>> = {
  'test/plugin': {},
  'core/paragraph': {
    title: 'Paragraph',
    attributes: { content: { type: 'string' } },
    transforms: {
      to: [
        { type: 'block', blocks: ['core/heading'], transform: () => createBlock('core/heading') },
      ],
    },
  },
  'core/heading': { title: 'Heading' },
  'core/list': { title: 'List' },
  'core/item': { title: 'Item', parent: ['core/list'] },
  'core/column': { title: 'Column', ancestor: ['core/columns'] },
  'core/columns': { title: 'Columns' },
  'core/content': { title: 'Content', parent: ['core/post-content'] },
  'core/more': { title: 'More', supports: { multiple: false } },
  'core/hidden': { title: 'Hidden', supports: { inserter: false } },
  'core/block': {
    title: 'Reusable',
    supports: { inserter: false },
    attributes: { ref: { type: 'number' } },
  },
  'core/embed': {
    title: 'Embed',
    attributes: { provider: { type: 'string' } },
    variations: [
      { name: 'video', title: 'Video', attributes: { provider: 'video' }, isActive: ['provider'] },
      { name: 'song', attributes: { provider: 'song' }, keywords: [], isActive: ['provider'] },
    ],
  },
  'core/group': {
    title: 'Group',
    variations: [{ name: 'row', title: 'Row', isDefault: true }],
  },
};

beforeAll(() => {
  for (const [name, settings] of Object.entries(types))
    registerBlockType(name, { save: () => null, ...settings } as any);
});
afterAll(() => {
  for (const name of Object.keys(types)) unregisterBlockType(name);
});

let registry: ReturnType<typeof createRegistry>;
const select = () => registry.select(blockEditorStore);
const dispatch = () => registry.dispatch(blockEditorStore);

/** A post of one container that holds a paragraph. */
function open(name: string, settings?: BlockListSettings, attributes: Attributes = {}) {
  registry = createRegistry([blockEditorStore]);
  const inner = { ...createBlock('core/paragraph'), attributes, clientId: 'inner' };
  const container: Block = { ...createBlock(name, {}, [inner]), clientId: 'container' };
  dispatch().resetBlocks([container]);
  if (settings) dispatch().updateBlockListSettings('container', settings);
}
beforeEach(() => open('core/columns', {}));

test.each<
  [type: string, container: string, settings: BlockListSettings | undefined, expected: boolean]
>([
  ['core/paragraph', 'core/columns', {}, true],
  ['core/unknown', 'core/columns', {}, false],
  ['core/paragraph', 'core/columns', undefined, false],
  ['core/paragraph', 'core/columns', { templateLock: 'insert' }, false],
  ['core/paragraph', 'core/columns', { allowedBlocks: ['core/heading'] }, false],
  ['core/item', 'core/list', { allowedBlocks: ['core/heading'] }, true],
  ['core/item', 'core/columns', {}, false],
  ['core/item', 'core/columns', { allowedBlocks: ['core/item'] }, true],
  ['core/column', 'core/columns', {}, true],
  ['core/column', 'core/list', {}, false],
])('%s into %s with %o: %s', (type, container, settings, expected) => {
  open(container, settings);
  expect(select().canInsertBlockType(type, 'container')).toBe(expected);
});

test('the top level counts as the post’s content', () => {
  const can = (name: string) => select().canInsertBlockType(name);
  expect(['core/paragraph', 'core/item', 'core/column', 'core/content'].map(can)).toEqual([
    true,
    false,
    false,
    true,
  ]);
  dispatch().updateSettings({ allowedBlockTypes: ['core/paragraph'] });
  expect(['core/paragraph', 'core/content'].map(can)).toEqual([true, false]);
  expect(
    select()
      .getInserterItems()
      .map(({ id }) => id),
  ).toEqual(['core/paragraph']);
});

test('a filter can refuse a type but admit none', () => {
  const verdicts: Record<string, boolean> = { 'core/paragraph': false, 'core/item': true };
  addFilter(
    'blockEditor.__unstableCanInsertBlockType',
    'test',
    (can, { name }) => verdicts[name] ?? can,
  );
  const can = (name: string) => select().canInsertBlockType(name);
  expect(['core/paragraph', 'core/item', 'core/heading'].map(can)).toEqual([false, false, true]);
  removeFilter('blockEditor.__unstableCanInsertBlockType', 'test');
});

test.each([
  [false, {}, true, true],
  ['insert', {}, false, true],
  ['all', {}, false, false],
  ['all', { remove: false }, true, false],
  ['contentOnly', { move: true }, false, false],
  [false, { remove: true }, false, true],
] as const)(
  'lock %s, the block’s own %o: removing %s, moving %s',
  (templateLock, lock, canRemove, canMove) => {
    open('core/columns', { templateLock }, { lock });
    expect(select().canRemoveBlocks(['inner', 'gone'], 'container')).toBe(canRemove);
    expect(select().canMoveBlock('inner', 'container')).toBe(canMove);
    expect(select().canMoveBlocks(['inner', 'gone'], 'container')).toBe(false);
    expect(select().canTransferBlocks(['inner'], 'container', null)).toBe(canRemove && canMove);
  },
);

test('the inserter offers types, their variations and reusable blocks', () => {
  dispatch().updateSettings({ __experimentalReusableBlocks: [{ id: 7, title: { raw: 'Promo' } }] });
  dispatch().insertBlock(createBlock('core/more'));
  const items = select().getInserterItems();
  expect(items.map(({ id }) => id)).toEqual([
    'core/paragraph',
    'core/heading',
    'core/list',
    'core/columns',
    'core/content',
    'core/more',
    'core/embed',
    'core/embed/video',
    'core/embed/song',
    'core/group/row',
    'test/plugin',
    'core/block/7',
  ]);
  const byId = Object.fromEntries(items.map((item) => [item.id, item]));
  expect(byId['core/more'].isDisabled).toBe(true);
  expect(byId['core/embed/song']).toMatchObject({
    title: 'Embed',
    keywords: [],
    initialAttributes: { provider: 'song' },
  });
  expect(byId['core/block/7']).toMatchObject({
    name: 'core/block',
    title: 'Promo',
    initialAttributes: { ref: 7 },
  });
  dispatch().updateBlockAttributes('inner', { content: 'typed' });
  expect(select().getInserterItems()).toBe(items);
  registerBlockVariation('core/embed', { name: 'late' });
  expect(select().getInserterItems()).toContainEqual(
    expect.objectContaining({ id: 'core/embed/late' }),
  );
  unregisterBlockVariation('core/embed', 'late');
});

test('what was inserted often and lately ranks first', () => {
  vi.useFakeTimers({ now: 0 });
  const hour = 3_600_000;
  const heading = createBlock('core/heading');
  vi.setSystemTime(hour);
  for (let count = 0; count < 4; count++)
    dispatch().insertBlock({ ...heading, clientId: `h${count}` });
  dispatch().insertBlock(createBlock('core/embed', { provider: 'song' }));
  const scoreAfter = (age: number) => {
    vi.setSystemTime(hour + age);
    dispatch().insertBlock(createBlock('core/list'));
    const items = select().getInserterItems();
    return ['core/heading', 'core/embed/song', 'core/embed'].map(
      (id) => items.find((item) => item.id === id)!.frecency,
    );
  };
  expect([0.5, 1, 48, 240].map((hours) => scoreAfter(hours * hour))).toEqual([
    [16, 4, 0],
    [8, 2, 0],
    [2, 0.5, 0],
    [1, 0.25, 0],
  ]);
  vi.useRealTimers();
});

test('the transform menu offers what the container takes', () => {
  const items = () =>
    select()
      .getBlockTransformItems(select().getBlock('inner')!, 'container')
      .map(({ id }) => id);
  expect(items()).toEqual(['core/heading']);
  dispatch().updateBlockListSettings('container', { allowedBlocks: ['core/list'] });
  expect(items()).toEqual([]);
});

test('patterns are offered where all their blocks may stand', () => {
  const content = '<!-- qz:heading /-->';
  dispatch().updateSettings({
    __experimentalBlockPatterns: [
      { name: 'a', content, blockTypes: ['core/paragraph'] },
      { name: 'hidden', content, blockTypes: ['core/paragraph'], inserter: false },
      { name: 'b', content: '<!-- qz:item /-->', blockTypes: ['core/paragraph'] },
    ],
  });
  const offered = () =>
    select()
      .getPatternsByBlockTypes('core/paragraph', 'container')
      .map(({ name }) => name);
  expect(offered()).toEqual(['a']);
  expect(
    select().__experimentalGetPatternTransformItems([select().getBlock('inner')!]),
  ).toHaveLength(1);
  expect(
    select().__experimentalGetPatternTransformItems([select().getBlock('container')!]),
  ).toEqual([]);
  dispatch().updateBlockListSettings('container', { allowedBlocks: ['core/list'] });
  expect(offered()).toEqual([]);
});

test('a block is covered where it cannot be edited in place', () => {
  const covered = () =>
    ['container', 'inner'].filter((id) => select().__unstableHasActiveBlockOverlayActive(id));
  expect(covered()).toEqual([]);
  dispatch().__unstableSetEditorMode('zoom-out');
  expect(covered()).toEqual(['container']);
  expect(select().__unstableIsWithinBlockOverlay('inner')).toBe(true);
  dispatch().setNavigationMode();
  expect(covered()).toEqual(['container', 'inner']);
  dispatch().selectBlock('inner');
  expect(covered()).toEqual([]);
  dispatch().clearSelectedBlock();
  dispatch().setNavigationMode(false);
  dispatch().setHasControlledInnerBlocks('container', true);
  dispatch().updateBlockAttributes('inner', { lock: { edit: true } });
  expect(covered()).toEqual(['container', 'inner']);
});

test('a container can lock the content below it, and insert a block without asking', () => {
  const { __unstableGetContentLockingParent: getLocking } = select();
  const getDirect = () => select().__experimentalGetDirectInsertBlock('container');
  const column = { name: 'core/column' };
  dispatch().updateBlockListSettings('container', {
    templateLock: 'contentOnly',
    __experimentalDefaultBlock: column,
  });
  expect([getLocking('inner'), getLocking('container')]).toEqual(['container', undefined]);
  expect(getDirect()).toBeUndefined();
  dispatch().updateBlockListSettings('container', {
    __experimentalDefaultBlock: column,
    __experimentalDirectInsert: (container) => container!.innerBlocks.length > 1,
  });
  expect(getDirect()).toBeNull();
  dispatch().insertBlock(createBlock('core/column'), 0, 'container');
  expect(getDirect()).toBe(column);
});
