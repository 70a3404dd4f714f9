/*
 * Checks what is written for blocks whose save function or attributes fail. A block is serialized
 * and then handed to `keepForms`; when a later version of it can't be written, its last form is
 * used with the new words. Without such a form, the words alone are kept.
 */
import { expect, test, vi } from 'vitest';
import { forgetPost } from '@/platform';
import type { Attributes } from '../blocks/attributes';
import type { Block } from '../blocks/block';
import { createBlock } from '../blocks/create-block';
import { registerBlockType } from '../registry/register-block-type';
import { keepForms } from './last-forms';
import { InnerBlocksContent, RichTextContent } from './save-props';
import { serialize } from './serialize';

/**
 * Keeps the expected errors off the console, and collects them for the count at the end of the
 * first test.
 */
const report = vi.spyOn(console, 'error').mockReturnValue();

/** Like the function of a plug-in that looks for a number in every text. */
const findNumber = (text: string) => text && text.match(/\d+/)![0];

registerBlockType('a/note', {
  attributes: {
    content: { type: 'string', source: 'html', selector: 'p', default: '' },
    size: { type: 'number' },
  },
  // Throws for a text without a digit, where the match is null. An empty text passes.
  save: ({ attributes: { content } }) => (
    <section data-number={findNumber(content)}>
      <RichTextContent tagName="p" value={content} />
      <InnerBlocksContent />
    </section>
  ),
});

const note = (content: string, inner: readonly Block[] = []) =>
  createBlock('a/note', { content }, inner);
const written = (number: string, content: string, inner = '', comment = '') =>
  `<!-- qz:a/note ${comment}-->\n<section data-number="${number}"><p>${content}</p>${inner}</section>\n<!-- /qz:a/note -->`;

/**
 * Writes first and keeps the forms afterwards, so that the next call has something to fall back
 * on.
 */
function handOver(...blocks: readonly Block[]): string {
  const text = serialize(blocks);
  keepForms(blocks);
  return text;
}

test('a block that can’t be written keeps its last form with its words, and the others are written', () => {
  const [first, inner] = [note('12 boats'), note('1 ship')];
  const box = note('5 seas', [inner]);
  const change = (block: Block, attributes: Attributes, innerBlocks = block.innerBlocks) => ({
    ...block,
    attributes: { ...block.attributes, ...attributes },
    innerBlocks,
  });
  const boats = written('12', '12 boats');
  expect(handOver(first, box)).toBe(
    `${boats}\n\n${written('5', '5 seas', written('1', '1 ship'))}`,
  );
  // The second failure still finds the 12, so a fallback must not stand in the way of the next
  // one.
  for (const content of ['Boats', 'Boats!'])
    expect(handOver(change(first, { content }))).toBe(written('12', content));
  // The save function succeeds here, but JSON can't hold a BigInt, so the comment fails.
  expect(handOver(change(first, { size: 5n }))).toBe(boats);
  expect(handOver(change(first, { content: '13 boats', size: 2 }))).toBe(
    written('13', '13 boats', '', '{"size":2} '),
  );
  keepForms([box]);
  // Only the outer block fails: its kept form must take in the inner one as newly written, with 2
  // in place of 1.
  const newer = change(box, { content: 'Seas' }, [change(inner, { content: '2 ships' })]);
  expect(handOver(newer)).toBe(written('5', 'Seas', written('2', '2 ships')));
  // Each once, though the first came with two texts.
  expect(report.mock.calls.map(([fault]) => String(fault))).toEqual([
    expect.stringContaining('TypeError'),
    expect.stringContaining('A block of the type "a/note" can\'t be written.'),
    expect.stringContaining('BigInt'),
  ]);
});

test('the forms of a closed post are gone', () => {
  const block = note('12 boats');
  handOver(block);
  forgetPost();
  // With the form forgotten and no original content, the words end up in a plain `div`.
  expect(serialize({ ...block, attributes: { content: 'Boats' } })).toContain('<div>Boats</div>');
});

// Original content lends its markup if it has a place for the words, as the paragraph does and the
// rule doesn't.
test.each([
  ['new', note('Boats'), '<div>Boats</div>'],
  [
    'new, with an attribute that can’t be written',
    createBlock('a/note', { content: '12', size: 5n }),
    '<div>12</div>',
  ],
  ['read', { ...note('Boats'), originalContent: '<p>12 boats</p>' }, '<p>Boats</p>'],
  ['read without a text', { ...note('Boats'), originalContent: '<hr>' }, '<div>Boats</div>'],
])('of a block that has never been written, its words are kept: %s', (_, block, html) => {
  expect(serialize(block)).toBe(`<!-- qz:a/note -->\n${html}\n<!-- /qz:a/note -->`);
  // An inner block that can be written follows the words in full, whatever became of the outer
  // one.
  const box = { ...block, innerBlocks: [note('1')] };
  expect(serialize(box)).toBe(
    `<!-- qz:a/note -->\n${html}\n\n${written('1', '1')}\n<!-- /qz:a/note -->`,
  );
});
