/*
 * Registers three block types and checks how blocks are made from a template, put into its order
 * and compared with it. The tests share one template, and `show` turns the resulting lists into
 * text, so that types, content and nesting are compared at once.
 */
import { beforeAll, expect, test } from 'vitest';
import type { Block, Template } from './blocks/block';
import { createBlock } from './blocks/create-block';
import { registerBlockType } from './registry/register-block-type';
import {
  createBlocksFromInnerBlocksTemplate,
  doBlocksMatchTemplate,
  synchronizeBlocksWithTemplate,
} from './templates';

beforeAll(() => {
  for (const name of ['text', 'image', 'row'])
    registerBlockType(`test/${name}`, { title: name, attributes: { content: { type: 'string' } } });
});

const block = (name: string, content?: string, inner: Block[] = []) =>
  createBlock(`test/${name}`, { content }, inner);
/**
 * Cuts off the five characters of "test/" and drops empty content and an inner length of 0: a row
 * "a" around a text "b" gives "row a (text b)".
 */
const show = (blocks: readonly Block[]): string =>
  blocks
    .map(({ name, attributes: { content }, innerBlocks }) =>
      [name.slice(5), content, innerBlocks.length && `(${show(innerBlocks)})`]
        .filter(Boolean)
        .join(' '),
    )
    .join(', ');

/**
 * No type is registered for "plugin/unknown", so these three entries make two blocks.
 */
const template: Template = [
  'test/image',
  ['plugin/unknown'],
  ['test/row', {}, [['test/text', { content: 'new' }]]],
];

test('makes blocks of entries and of records, with ids of their own', () => {
  expect(show(createBlocksFromInnerBlocksTemplate(template))).toBe('image, row (text new)');
  const copied = block('row', 'a', [block('text', 'b')]);
  const [first, second] = createBlocksFromInnerBlocksTemplate([copied, copied]);
  expect(show([first, second])).toBe('row a (text b), row a (text b)');
  // The original and two copies, with one inner block each, need 3 × 2 = 6 different ids.
  const ids = [copied, first, second].flatMap((row) => [row.clientId, row.innerBlocks[0].clientId]);
  expect(new Set(ids).size).toBe(6);
});

test.each([
  ['fills an empty list', () => [], 'image, row (text new)'],
  [
    'keeps what is there',
    () => [block('image', 'a'), block('row', 'b')],
    'image a, row b (text new)',
  ],
  [
    'puts blocks into order',
    () => [block('row', 'b'), block('image', 'a')],
    'image a, row b (text new)',
  ],
  ['loses no content', () => [block('text', 'x'), block('text')], 'image, row (text new), text x'],
])('%s', (_, blocks, expected) => {
  const result = synchronizeBlocksWithTemplate(blocks(), template);
  expect(show(result)).toBe(expected);
  // Also holds with "text x" left at the end, where 3 blocks face 2 known entries and the full
  // pass runs again.
  expect(synchronizeBlocksWithTemplate(result, template)).toBe(result);
});

test('tells whether blocks match', () => {
  const made = createBlocksFromInnerBlocksTemplate(template);
  expect(doBlocksMatchTemplate(made, template)).toBe(true);
  // The types at the top agree; only the text missing inside the row tells them apart.
  expect(doBlocksMatchTemplate([made[0], block('row')], template)).toBe(false);
  expect(doBlocksMatchTemplate(made)).toBe(true);
});
