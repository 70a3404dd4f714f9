/*
 * Runs the actions of the block editor store on small posts and compares what is left with short
 * strings. The block types are registered once for all tests and supply the ways to join and
 * convert; `open` makes a new registry with the given blocks, so no store state passes from one
 * test to the next. A test then sets the selection or the rules of a container where the action
 * depends on them, dispatches, and reads text, order and caret back through the selectors.
 */
import { createElement } from 'react';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import {
  type Attributes,
  type Block,
  type BlockSettings,
  createBlock,
  registerBlockType,
  setDefaultBlockName,
  unregisterBlockType,
} from '@/content';
import { connectScreenReader, createRegistry } from '@/platform';
import { blockEditorStore } from '../store';

const content = { type: 'string', source: 'html', selector: 'p', default: '' } as const;
const merge = (first: Attributes, second: Attributes) => ({
  content: first.content + second.content,
});

const types: Readonly<Record<string, BlockSettings>> = {
  'test/text': {
    attributes: { content, align: { type: 'string' }, lock: { type: 'object' } },
    merge,
  },
  'test/note': {
    attributes: { content },
    merge,
    transforms: {
      to: [
        {
          type: 'block',
          blocks: ['test/text'],
          // This makes one text of each line.
          transform: ({ content }) =>
            content
              .split('<br>')
              .map((line: string) => createBlock('test/text', { content: line })),
        },
        ...['test/list', 'core/list'].map((name) => ({
          type: 'block' as const,
          blocks: [name],
          // The note goes into the list whole, as its only child, under either list name.
          transform: ({ content }: Attributes) =>
            createBlock(name, {}, [createBlock('test/note', { content })]),
        })),
      ],
    },
  },
  'test/letter': {
    attributes: {
      content,
      signature: { type: 'string' },
      stamp: { type: 'string' },
      paper: { type: 'string' },
    },
    merge,
    // What this draws is more than the conversion below carries over: the signature comes along,
    // the stamp and the paper do not.
    save: ({ attributes: { content, signature, stamp, paper } }) => [
      createElement('p', { style: { backgroundImage: paper } }, content, signature),
      stamp && createElement('img', { src: stamp }),
    ],
    transforms: {
      to: [
        {
          type: 'block',
          blocks: ['test/list'],
          transform: ({ content, signature }) =>
            createBlock('test/list', { signature }, [createBlock('test/text', { content })]),
        },
      ],
    },
  },
  'test/list': {
    attributes: { signature: { type: 'string' } },
    transforms: {
      to: [
        {
          type: 'block',
          blocks: ['*'],
          // A list turned into anything yields its children, with the signature as one more text
          // behind them. Converting a letter to a list and then unwrapping it so gives `Dear` and
          // `Me`.
          transform: ({ signature: content }, innerBlocks) =>
            content ? [...innerBlocks, createBlock('test/text', { content })] : innerBlocks,
        },
      ],
    },
  },
  'core/list': {},
  'test/single': { supports: { multiple: false } },
};

beforeAll(() => {
  for (const [name, settings] of Object.entries(types))
    registerBlockType(name, {
      title: name,
      // Stands before the spread, so that a type with a `save` of its own keeps it.
      save: ({ attributes }: { attributes: Attributes }) =>
        createElement('p', null, attributes.content),
      ...settings,
    } as any);
  setDefaultBlockName('test/text');
});
// Block types are registered outside the store's registry, so a new registry does not remove them.
afterAll(() => {
  setDefaultBlockName(undefined as any);
  for (const name of Object.keys(types)) unregisterBlockType(name);
});

/**
 * The given client id replaces the one `createBlock` made, so that tests can name their blocks.
 */
const block = (
  clientId: string,
  content: string,
  inner: readonly Block[] = [],
  name = 'test/text',
): Block => ({
  ...createBlock(name, { content }, inner),
  clientId,
});

let registry: ReturnType<typeof createRegistry>;
/**
 * A function, like `dispatch`, because `open` replaces the registry: a selector object kept from
 * before would read the old post.
 */
const select = () => registry.select(blockEditorStore);
const dispatch = () => registry.dispatch(blockEditorStore);
/**
 * Gives each block, nested ones too, empty list settings. A container without settings takes no
 * blocks, as the case with `undefined` further down shows, so merges and moves into it would be
 * refused.
 */
function open(...blocks: Block[]) {
  registry = createRegistry([blockEditorStore]);
  dispatch().resetBlocks(blocks);
  for (const clientId of select().getClientIdsWithDescendants())
    dispatch().updateBlockListSettings(clientId, {});
}
beforeEach(() => open(block('a', 'abcdef'), block('b', 'x'), block('c', 'ghijkl')));

/**
 * Writes the children in brackets behind the text of their parent: a block `A` holding `1` and `2`
 * becomes `A(1 | 2)`.
 */
const shown = (blocks = select().getBlocks()): string =>
  blocks
    .map(
      ({ attributes, innerBlocks }) =>
        `${attributes.content ?? ''}${innerBlocks.length ? `(${shown(innerBlocks)})` : ''}`,
    )
    .join(' | ');
const ids = () => select().getBlockOrder().join(' ');
/**
 * Reads only the end of the selection, which is enough once it has collapsed to a caret.
 */
const caret = () => {
  const { clientId, offset } = select().getSelectionEnd();
  return [clientId, offset];
};

test('two texts become one, with the caret between them', () => {
  open(block('a', 'Hello'), block('b', '<b>wor</b>ld'));
  dispatch().selectionChange('b', 'content', 0, 0);
  dispatch().mergeBlocks('a', 'b');
  // The caret was at the start of the second text, so it lands behind the 5 characters of `Hello`.
  expect([shown(), ids(), caret()]).toEqual(['Hello<b>wor</b>ld', 'a', ['a', 5]]);
});

test('what the second block holds moves along, or nothing happens', () => {
  const post = () => open(block('a', 'A', [block('a1', '1')]), block('b', 'B', [block('b1', '2')]));
  post();
  dispatch().selectionChange('b', 'content', 0, 0);
  dispatch().mergeBlocks('a', 'b');
  expect([shown(), select().getBlockOrder('a')]).toEqual(['AB(1 | 2)', ['a1', 'b1']]);
  // Three ways for a container to refuse: no settings at all, a lock, and a list of allowed types
  // with nothing in it. The post is opened anew for each, and the caret must stay in `b` as well.
  for (const settings of [undefined, { templateLock: 'all' as const }, { allowedBlocks: [] }]) {
    post();
    dispatch().selectionChange('b', 'content', 0, 0);
    dispatch().updateBlockListSettings('a', settings);
    dispatch().mergeBlocks('a', 'b');
    expect([shown(), caret()]).toEqual(['A(1) | B(2)', ['b', 0]]);
  }
});

test('blocks that their type fails to join stay as they are', () => {
  // The failure is reported on the console; the spy keeps it out of the output and proves that it
  // was not swallowed.
  const report = vi.spyOn(console, 'error').mockReturnValue();
  registerBlockType('test/faulty', {
    attributes: { content },
    merge() {
      throw new Error('No');
    },
  });
  open(block('a', 'One', [], 'test/faulty'), block('b', 'Two', [], 'test/faulty'));
  dispatch().selectionChange('b', 'content', 0, 0);
  dispatch().mergeBlocks('a', 'b');
  const point = (clientId: string) => ({ clientId, attributeKey: 'content', offset: 1 });
  dispatch().selectionChange({ start: point('a'), end: point('b') });
  // Deleting across two blocks joins what is left of them, so it meets the same failing `merge`
  // and must not have cut the texts before that.
  dispatch().__unstableDeleteSelection();
  expect(shown()).toBe('One | Two');
  expect(report).toHaveBeenCalled();
  report.mockRestore();
  unregisterBlockType('test/faulty');
});

test('another type is converted first; what is left over follows', () => {
  // The note converts to two texts, `two` and `three`. The first is joined to `one `, with the
  // caret at 4, and the second stays behind as a block.
  open(block('a', 'one '), block('n', 'two<br>three', [], 'test/note'));
  dispatch().selectionChange('n', 'content', 0, 0);
  dispatch().mergeBlocks('a', 'n');
  expect([shown(), caret()]).toEqual(['one two | three', ['a', 4]]);
});

test('a container takes the blocks of the one after it only if it accepts them', () => {
  const post = () =>
    open(block('l', '', [block('l1', '1')], 'test/list'), block('n', 'two', [], 'test/note'));
  post();
  dispatch().mergeBlocks('l', 'n');
  expect(shown()).toBe('(1 | two)');
  expect(select().getSelectedBlock()?.attributes.content).toBe('two');
  post();
  // The refused note stays where it is, and the container is selected instead.
  dispatch().updateBlockListSettings('l', { templateLock: 'insert' });
  dispatch().mergeBlocks('l', 'n');
  expect([shown(), select().getSelectedBlockClientId()]).toEqual(['(1) | two', 'l']);
});

// The rows differ in the type of the container. An empty note behind `test/list` is removed and
// the container selected; behind `core/list` it moves in as an empty item and is selected itself.
test.each([
  ['goes', 'test/list', '(1)', 'test/list'],
  ['becomes an item of a list', 'core/list', '(1 | )', 'test/note'],
])('an empty text behind a container %s', (_, name, expected, selected) => {
  open(block('l', '', [block('l1', '1')], name), block('n', '', [], 'test/note'));
  dispatch().mergeBlocks('l', 'n');
  expect([shown(), select().getSelectedBlock()?.name]).toEqual([expected, selected]);
});

test('a container takes all that the block after it shows, or nothing', () => {
  const merge = (attributes: Attributes) => {
    const letter = createBlock('test/letter', { content: 'Dear', ...attributes });
    open(block('l', '', [block('l1', '1')], 'test/list'), letter);
    dispatch().mergeBlocks('l', letter.clientId);
    return shown();
  };
  expect(merge({ signature: 'Me' })).toBe('(1 | Dear | Me)');
  // The text is empty but the signature shows, so the letter counts as filled and its empty text
  // moves along.
  expect(merge({ content: '', signature: 'Me' })).toBe('(1 |  | Me)');
  // The stamp would be lost in the conversion, so the whole letter stays outside the container.
  expect(merge({ stamp: 'stamp.png' })).toBe('(1) | Dear');
  expect(merge({ paper: 'url(blue.png)' })).toBe('(1) | Dear');
});

test('nothing comes into or out of a block that could not be read', () => {
  const unreadable = (...given: Parameters<typeof block>) => ({
    ...block(...given),
    isValid: false,
  });
  // One unreadable block stands before the readable one and one after it, so that both directions
  // are tried. The calls below merge, delete, split, insert, move and remove, and each must leave
  // the post as it was.
  open(unreadable('u', 'U'), block('a', 'A'), unreadable('l', 'L', [block('l1', '1')]));
  dispatch().selectionChange('a', 'content', 0, 0);
  dispatch().mergeBlocks('u', 'a');
  dispatch().mergeBlocks('a', 'l');
  const startOf = (clientId: string) => ({ clientId, attributeKey: 'content', offset: 0 });
  dispatch().selectionChange({ start: startOf('u'), end: startOf('a') });
  dispatch().__unstableDeleteSelection();
  dispatch().__unstableSplitSelection();
  dispatch().insertBlock(block('b', 'B'), 0, 'l');
  dispatch().moveBlockToPosition('a', '', 'l');
  dispatch().moveBlockToPosition('l1', 'l', '');
  dispatch().removeBlock('l1');
  expect(shown()).toBe('U | A | L(1)');
});

test.each([
  ['backwards', false, 'a'],
  ['forwards', true, 'c'],
])('a selection from text to text is deleted %s', (_, isForward, kept) => {
  // The start lies behind the end in the post, so the store has to bring them into order first. Of
  // `abcdef` the part from 3 is selected, `def`, and of `ghijkl` the part up to 2, `gh`; `x`
  // between them is selected whole and is not in the partial list.
  dispatch().selectionChange({
    start: { clientId: 'c', attributeKey: 'content', offset: 2 },
    end: { clientId: 'a', attributeKey: 'content', offset: 3 },
  });
  expect(select().__unstableIsSelectionMergeable(isForward)).toBe(true);
  expect(
    select()
      .__unstableGetSelectedBlocksWithPartialSelection()
      .map(({ attributes }) => attributes.content),
  ).toEqual(['def', 'gh']);
  dispatch().__unstableDeleteSelection(isForward);
  // Either way `abc` and `ijkl` are joined with the caret at 3; the direction decides only whose
  // client id remains.
  expect([shown(), ids(), caret()]).toEqual(['abcijkl', kept, [kept, 3]]);
});

test('the caret stays where the texts meet when others are left before them', () => {
  open(block('n', 'one<br>two', [], 'test/note'), block('a', 'three'));
  // The line break counts as one character: 3 for `one`, 1 for the break and 2 for `tw` make 6.
  // From `three` the first 2 characters go, which leaves `ree`.
  dispatch().selectionChange({
    start: { clientId: 'n', attributeKey: 'content', offset: 6 },
    end: { clientId: 'a', attributeKey: 'content', offset: 2 },
  });
  dispatch().__unstableDeleteSelection(true);
  // The note is split into `one` and `tw`, and only `tw` is joined to `ree`. The caret is
  // therefore at 2, counted in the joined block and not from the start of the note.
  expect([shown(), caret()]).toEqual(['one | twree', ['a', 2]]);
});

test('a selection from text to text is split by an empty block', () => {
  dispatch().selectionChange({
    start: { clientId: 'a', attributeKey: 'content', offset: 3 },
    end: { clientId: 'c', attributeKey: 'content', offset: 2 },
  });
  dispatch().__unstableSplitSelection();
  expect(shown()).toBe('abc |  | ijkl');
  // The whole block `x` is gone, and the block in the middle is a new one, so it is found by its
  // place and not by an id.
  expect(select().getSelectedBlockClientId()).toBe(select().getBlockOrder()[1]);
});

test('a locked block is not swallowed', () => {
  dispatch().updateBlockAttributes('b', { lock: { remove: true } });
  dispatch().selectionChange('a', 'content', 6, 6);
  dispatch().mergeBlocks('a', 'b');
  // Here the locked block lies between the two ends, so deleting the selection would take it
  // along.
  dispatch().selectionChange({
    start: { clientId: 'a', attributeKey: 'content', offset: 0 },
    end: { clientId: 'c', attributeKey: 'content', offset: 2 },
  });
  dispatch().__unstableDeleteSelection();
  expect(shown()).toBe('abcdef | x | ghijkl');
});

test('blocks of several containers are removed together or not at all', () => {
  open(block('a', 'A', [block('a1', '1')]), block('b', 'B', [block('b1', '2')]));
  dispatch().updateBlockListSettings('b', { templateLock: 'all' });
  // `a1` alone could be removed, but the lock on the parent of `b1` holds back both.
  dispatch().removeBlocks(['a1', 'b1']);
  expect(shown()).toBe('A(1) | B(2)');
  dispatch().updateBlockListSettings('b', {});
  dispatch().removeBlocks(['a1', 'b1']);
  expect(shown()).toBe('A | B');
});

test('removing selects what stands before, and never leaves a post empty', () => {
  dispatch().removeBlock('b');
  expect([
    ids(),
    select().getSelectedBlockClientId(),
    select().getSelectedBlocksInitialCaretPosition(),
  ]).toEqual(['a c', 'a', -1]);
  // With the last blocks gone an empty one takes their place and is selected, which is why the
  // count is 1.
  dispatch().removeBlocks(['a', 'c']);
  expect([shown(), select().getBlockCount()]).toEqual(['', 1]);
  expect(select().getSelectedBlockClientIds()).toEqual(select().getBlockOrder());
  // With an appender of its own the editor may show an empty post, so no block is put in.
  dispatch().updateSettings({ __unstableHasCustomAppender: true });
  dispatch().removeBlocks(select().getBlockOrder());
  expect(select().getBlockCount()).toBe(0);
});

test('copies follow the last of their originals and are selected together', () => {
  const announced = vi.fn();
  connectScreenReader(announced);
  expect(dispatch().duplicateBlocks(['a', 'b'])).toEqual(select().getSelectedBlockClientIds());
  expect(shown()).toBe('abcdef | x | abcdef | x | ghijkl');
  expect(announced).toHaveBeenCalledWith('2 blocks selected.', 'assertive');
  // The connected reader outlives the registry, so the spy is replaced once it has done its part.
  connectScreenReader(() => {});
  // The type allows one block per post, so a copy is refused and nothing is returned. The lock set
  // after it refuses copies at the top level in the same way.
  dispatch().insertBlock(block('s', '', [], 'test/single'));
  expect(dispatch().duplicateBlocks(['s'])).toBeUndefined();
  dispatch().updateSettings({ templateLock: 'insert' });
  expect(dispatch().duplicateBlocks(['a'])).toBeUndefined();
});

test('new blocks get the preferred style of their type', () => {
  const value = { 'test/text': 'fancy' };
  dispatch().updateSettings({ __experimentalPreferredStyleVariations: { value } });
  // Inserts a block with the given class and returns the class that the store kept.
  const styled = (className?: string) => {
    const { clientId, attributes, ...rest } = createBlock('test/text');
    dispatch().insertBlock({ ...rest, clientId, attributes: { ...attributes, className } });
    return select().getBlockAttributes(clientId)!.className;
  };
  // The preferred style is added behind other classes, but a block that already names a style
  // keeps its own.
  expect([styled(), styled('mine'), styled('is-style-plain')]).toEqual([
    'is-style-fancy',
    'mine is-style-fancy',
    'is-style-plain',
  ]);
});

test('an empty block comes beside another, but not beside one that an undo took away', () => {
  dispatch().insertBeforeBlock('a');
  dispatch().insertAfterBlock('b');
  dispatch().insertAfterBlock('gone');
  // The empty blocks stand before `a` and after `b`; the call for `gone` adds nothing and leaves
  // the selection on the block inserted last, at index 3.
  expect(shown()).toBe(' | abcdef | x |  | ghijkl');
  expect(select().getSelectedBlockClientId()).toBe(select().getBlockOrder()[3]);
});
