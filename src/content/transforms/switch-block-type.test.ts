/*
 * Switches blocks between a few registered types, whose transforms differ in direction, in the
 * number of blocks they take and in what they do with inner blocks. Results are compared as text,
 * together with the `readers` entry that a plug-in has noted on a block. Further tests cover the
 * filter on results, the list of possible targets and the order in which transforms are tried. The
 * types have to be registered before any block is made.
 */
import { afterEach, beforeAll, expect, test } from 'vitest';
import { addFilter, removeFilter } from '@/platform';
import type { Block } from '../blocks/block';
import { createBlock } from '../blocks/create-block';
import { getForeignEntries, withForeignEntries } from '../blocks/foreign-entries';
import { registeredType } from '../registry/lookups';
import { registerBlockType } from '../registry/register-block-type';
import type { BlockTransform, BlockTransforms } from '../transforms/transform';
import { findTransform, getBlockTransforms } from './block-transforms';
import { getPossibleBlockTransformations, switchToBlockType } from './switch-block-type';

const unwrap: BlockTransform = {
  type: 'block',
  blocks: ['*'],
  // Declares the second parameter, so its `length` is 2 and the inner blocks aren't put behind the
  // result a second time.
  transform: (_, innerBlocks) => innerBlocks,
};

/**
 * The order of the keys is the order of registration, which the lists of possible targets below
 * repeat.
 */
const types: Record<string, BlockTransforms> = {
  text: {
    to: [
      {
        type: 'block',
        blocks: ['test/title'],
        isMultiBlock: true,
        transform: (all) => all.map((attributes) => createBlock('test/title', attributes)),
      },
    ],
  },
  title: {
    from: [
      { type: 'enter', regExp: /^#$/, transform: () => createBlock('test/title') },
      { type: 'enter', regExp: /^#+$/, priority: 5, transform: () => createBlock('test/title') },
    ],
  },
  group: {
    from: [
      {
        type: 'block',
        blocks: ['*'],
        isMultiBlock: true,
        // Gets whole blocks and passes their attributes on. A `readers` entry thus stays on the
        // new inner block, and the group around it gets none.
        __experimentalConvert: (blocks) =>
          createBlock(
            'test/group',
            {},
            blocks.map((block) => createBlock(block.name, block.attributes, block.innerBlocks)),
          ),
      },
    ],
    to: [unwrap],
  },
  pair: {
    from: [
      {
        type: 'block',
        blocks: ['*'],
        isMultiBlock: true,
        // Refuses a single text, but accepts a text and a title together, since "*" takes mixed
        // types.
        isMatch: (_, blocks) => blocks.length === 2,
        transform: (_, inner) => createBlock('test/pair', {}, inner.flat()),
      },
    ],
  },
  shelf: {
    to: [
      {
        type: 'block',
        blocks: ['*'],
        // Goes two levels down and drops the groups between, so what was noted on a group has to
        // pass to the blocks that stood in it.
        transform: (_, innerBlocks) => innerBlocks.flatMap((group) => group.innerBlocks),
      },
    ],
  },
  cover: {
    to: [
      {
        type: 'block',
        blocks: ['test/text'],
        // Takes one parameter only, so the inner blocks are put behind the result: "title b"
        // follows, while the untouched text is left out.
        transform: ({ content }) => createBlock('test/text', { content }),
      },
    ],
  },
  list: {
    to: [
      {
        type: 'block',
        blocks: ['test/text'],
        // Joins the inner texts into a block with a new id. As that can't be traced to one source,
        // it gets the entries lost from any of them, here "fans" from the first text.
        transform: (_, innerBlocks) => {
          const content = innerBlocks.map(({ attributes }) => attributes.content).join('');
          return createBlock('test/text', { content });
        },
      },
      unwrap,
    ],
  },
};

beforeAll(() => {
  for (const [name, transforms] of Object.entries(types))
    registerBlockType(`test/${name}`, {
      title: name,
      attributes: { content: { type: 'string' } },
      transforms,
    });
});

const block = (name: string, content?: string, inner: Block[] = []) =>
  createBlock(`test/${name}`, { content }, inner);
/** A block that a plug-in shows to some readers alone. */
const only = (readers: string, { attributes, ...block }: Block): Block => ({
  ...block,
  attributes: withForeignEntries(registeredType(block.name), attributes, { readers }),
});
/**
 * Null gives an empty string, which is how the cases below expect a refused switch.
 */
const show = (blocks: readonly Block[] | null): string =>
  (blocks ?? [])
    .map(({ name, attributes, innerBlocks }) =>
      [
        name.slice(5),
        attributes.content,
        getForeignEntries(name, attributes)?.readers,
        innerBlocks.length ? `(${show(innerBlocks)})` : '',
      ]
        .filter(Boolean)
        .join(' '),
    )
    .join(', ');

/**
 * A function, so that each case gets a new block with an id of its own.
 */
const a = () => block('text', 'a');
const b = () => block('text', 'b');

// For a group switched to "text", no direct transform exists, so it is unwrapped and accepted only
// if it holds nothing but texts. Where a container and an inner block both name readers, the inner
// one wins: "staff" stays on "a", while "b" takes "fans" from the group. An invalid block may move
// out whole, but not when it would have to take on an entry.
test.each([
  ['by its own transform', () => [a()], 'title', 'title a'],
  ['several at once', () => [a(), b()], 'title', 'title a, title b'],
  [
    'whole blocks into a container',
    () => [a(), block('title', 'b')],
    'group',
    'group (text a, title b)',
  ],
  ['a container into what it holds', () => block('group', '', [a(), b()]), '*', 'text a, text b'],
  [
    'a container of the wanted type',
    () => block('group', '', [a(), b()]),
    'text',
    'text a, text b',
  ],
  ['not a container of other types', () => block('group', '', [a(), block('title')]), 'text', ''],
  ['not without a transform', () => block('title', 'a'), 'text', ''],
  ['not where the test says no', () => [a()], 'pair', ''],
  ['not what could not be read', () => ({ ...a(), isValid: false }), 'title', ''],
  ['inner blocks into one text', () => block('list', '', [a(), b()]), 'text', 'text ab'],
  [
    'not where something inside could not be read',
    () => block('list', '', [a(), { ...b(), isValid: false }]),
    'text',
    '',
  ],
  ['nothing', () => [], 'title', ''],
  [
    'with the inner blocks that the transform did not look at',
    () => block('cover', 'a', [block('title', 'b'), block('text')]),
    'text',
    'text a, title b',
  ],
  ['a text for some readers', () => only('fans', a()), 'title', 'title a fans'],
  [
    'a container for some readers into what it holds',
    () => only('fans', block('group', '', [only('staff', a()), b()])),
    '*',
    'text a staff, text b fans',
  ],
  [
    'what stands in a container for some readers',
    () => block('shelf', '', [only('fans', block('group', '', [a()])), block('group', '', [b()])]),
    '*',
    'text a fans, text b',
  ],
  [
    'a text for some readers into a container for all',
    () => [only('fans', a()), b()],
    'group',
    'group (text a fans, text b)',
  ],
  [
    'inner blocks for some readers into one text',
    () => block('list', '', [only('fans', a()), b()]),
    'text',
    'text ab fans',
  ],
  [
    'not where a block could not say who may read it',
    () => only('fans', block('group', '', [{ ...a(), isValid: false }])),
    '*',
    '',
  ],
])('switches %s', (_, blocks, name, expected) => {
  expect(show(switchToBlockType(blocks(), name === '*' ? name : `test/${name}`))).toBe(expected);
});

const hook = 'blocks.switchToBlockType.transformedBlock';
// A filter left in place would change the results of later tests.
afterEach(() => removeFilter(hook, 'test'));

test('lets filters change results and copies, never the given blocks', () => {
  const calls: unknown[] = [];
  // Changes both the result and a source, and notes the content before adding "!", so the calls
  // show "a" and "b".
  addFilter(hook, 'test', (result: any, sources: any, index: number, results: any) => {
    calls.push([result.attributes.content, sources.length, index, results.length]);
    sources[0].attributes.content = 'changed';
    result.attributes.content += '!';
    return result;
  });
  const inner = a();
  const group = block('group', 'g', [inner, b()]);
  expect(show(switchToBlockType(group, '*'))).toBe('text a!, text b!');
  expect(calls).toEqual([
    ['a', 1, 0, 2],
    ['b', 1, 1, 2],
  ]);
  // The sources are copied at every depth before a transform sees them, so neither the group nor
  // the block inside it has changed.
  expect([group.attributes.content, inner.attributes.content]).toEqual(['g', 'a']);
});

test('tells what blocks can become', () => {
  const names = (...blocks: Block[]) =>
    getPossibleBlockTransformations(blocks).map((type) =>
      type === '*' ? type : type.name.slice(5),
    );
  // "pair" is missing because it wants two blocks, and "*" because a text declares no transform
  // for unwrapping.
  expect(names(a())).toEqual(['title', 'group']);
  // With mixed types the sources' own `to` transforms are skipped, so "title" drops out; two
  // blocks now suit "pair".
  expect(names(a(), block('title'))).toEqual(['group', 'pair']);
  expect(names(block('group'))).toEqual(['group', '*']);
  const unreadable = { ...a(), isValid: false };
  expect(names(block('list', '', [a()]))).toEqual(['text', 'group', '*']);
  // With an unreadable block inside, each candidate is tried out. Joining the texts would lose
  // that block, whereas wrapping and unwrapping carry it along whole.
  expect(names(block('list', '', [unreadable]))).toEqual(['group', '*']);
  expect(names()).toEqual([]);
});

test('finds the transform that goes first', () => {
  const transforms = getBlockTransforms('from').filter((transform) => transform.type === 'enter');
  // Both expressions accept "#". The one declared second wins, as its priority 5 comes before the
  // default of 10.
  const found = findTransform(transforms, ({ regExp }) => regExp.test('#'));
  expect(found).toMatchObject({ priority: 5, blockName: 'test/title' });
  expect(findTransform(transforms, () => false)).toBeUndefined();
});
