/*
 * Exercises creating, cloning, comparing and naming blocks against real registered types. The
 * registry is shared by the whole file: the paragraph type and the default name must be set before
 * the first test, and one test adds two more types under names of its own.
 */
import { beforeAll, expect, test } from 'vitest';
import { setDefaultBlockName } from '../registry/lookups';
import { registerBlockType } from '../registry/register-block-type';
import type { Block } from './block';
import { getAccessibleBlockLabel, getBlockLabel, normalizeIconObject } from './block-type';
import {
  cloneBlock,
  cloneSanitizedBlock,
  createBlock,
  isUnmodifiedBlock,
  isUnmodifiedDefaultBlock,
} from './create-block';

/**
 * Kept in a constant so that a test can tell the default itself from an equal copy.
 */
const emptyList: readonly string[] = [];

beforeAll(() => {
  registerBlockType('core/paragraph', {
    title: 'Paragraph',
    attributes: {
      content: { type: 'string', default: '' },
      align: { type: 'string' },
      tags: { type: 'array', default: emptyList },
    },
    __experimentalLabel: ({ content }, { context }) =>
      context === 'accessibility' ? content : undefined,
  });
  setDefaultBlockName('core/paragraph');
});

test('fills in defaults, the very same ones, and leaves out what the type does not declare', () => {
  // An undefined value counts as missing, and `align` has no default, so its key is left out
  // altogether.
  const { attributes } = createBlock('core/paragraph', { align: undefined, cover: 1 });
  expect(Object.keys(attributes)).toEqual(['content', 'tags']);
  expect(attributes.tags).toBe(emptyList);
  expect(() => createBlock('core/unknown')).toThrow();
});

test('clones with fresh ids at every depth', () => {
  const inner = createBlock('core/paragraph', { content: 'a' });
  // Set after `createBlock`, which would have dropped the undeclared `childrenStyles`.
  // `cloneBlock` carries it over; `cloneSanitizedBlock` removes it and fills in the defaults.
  const block: Block = {
    ...createBlock('core/paragraph', {}, [inner]),
    attributes: { childrenStyles: 1 },
  };
  const clone = cloneBlock(block, { align: 'left' });
  expect(clone.attributes).toEqual({ childrenStyles: 1, align: 'left' });
  expect(clone.innerBlocks[0]).toEqual({ ...inner, clientId: expect.any(String) });
  const ids = [block, inner, clone, clone.innerBlocks[0]].map(({ clientId }) => clientId);
  expect(new Set(ids).size).toBe(4);
  // An empty list still replaces the block's own, since only null or undefined falls back to
  // cloning the inner blocks.
  expect(cloneBlock(block, {}, []).innerBlocks).toEqual([]);
  expect(cloneSanitizedBlock(block).attributes).toEqual({ content: '', tags: [] });
});

test('knows an untouched block', () => {
  const fresh = createBlock('core/paragraph');
  expect(isUnmodifiedDefaultBlock(fresh)).toBe(true);
  // Each entry breaks one condition alone: the content, the inner blocks, the validity.
  for (const touched of [
    createBlock('core/paragraph', { content: 'a' }),
    createBlock('core/paragraph', {}, [fresh]),
    { ...fresh, isValid: false },
  ])
    expect(isUnmodifiedBlock(touched)).toBe(false);
});

test('names a block for the eye and the ear', () => {
  const type = registerBlockType('a/plain', { title: 'Plain' })!;
  const labelled = registerBlockType('a/labelled', {
    title: 'Labelled',
    __experimentalLabel: ({ content }) => content,
  })!;
  expect(getBlockLabel(labelled, { content: '<b>a</b> &amp;<br>b' })).toBe('a & b');
  expect(getBlockLabel(type, {})).toBe('Plain');
  // Without a label of its own the block falls back to its title, which is then not spoken twice.
  expect(getAccessibleBlockLabel(type, {})).toBe('Plain Block');
  expect(getAccessibleBlockLabel(type, {}, 2)).toBe('Plain Block. Row 2');
  expect(getAccessibleBlockLabel(labelled, { content: 'Hi' }, 1)).toBe('Labelled Block. Row 1. Hi');
});

test.each([
  ['star', { src: 'star' }],
  [
    { src: 'star', foreground: 'red' },
    { src: 'star', foreground: 'red' },
  ],
  [undefined, { src: 'block-default' }],
])('makes a record of the icon %j', (icon, record) => {
  expect(normalizeIconObject(icon)).toEqual(record);
});
