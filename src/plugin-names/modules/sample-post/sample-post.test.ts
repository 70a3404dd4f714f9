/*
 * Parses the sample post piece by piece and as a whole, then checks block counts, validity and the
 * text written back.
 */
import { beforeAll, expect, test } from 'vitest';
import { registerCoreBlocks } from '@/blocks';
import { type Block, parse, serialize } from '@/content';
import { installBlockSupports } from '@/styles';
import { initialHtmlFolianter, mediaBlocks, otherBlocks, textBlocks } from './sample-post';

beforeAll(() => {
  installBlockSupports();
  registerCoreBlocks();
});

/**
 * Depth first, each block before its inner ones: a group of three paragraphs gives 4.
 */
const withInner = (blocks: readonly Block[]): readonly Block[] =>
  blocks.flatMap((block) => [block, ...withInner(block.innerBlocks)]);

test('every block of the sample post is read, and written as it stands there', () => {
  const pieces = [textBlocks, mediaBlocks, otherBlocks];
  expect(pieces.map((html) => withInner(parse(html)).length)).toEqual([14, 28, 22]);
  const blocks = parse(initialHtmlFolianter);
  expect(blocks).toHaveLength(29);
  expect(withInner(blocks).filter(({ isValid }) => !isValid)).toEqual([]);
  // Pieces are trimmed because `otherBlocks` begins and ends with a line break, while `serialize`
  // puts one blank line between blocks.
  expect(serialize(blocks)).toBe(pieces.map((html) => html.trim()).join('\n\n'));
});
