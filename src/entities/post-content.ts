import { __unstableSerializeAndClean, type Block, getBlockTypes } from '@/content';
import { createSelector } from '@/platform';
import type { EntityRecord } from './record';

/** The content that a list of blocks stands for, written once for each list. */
const getBlocksContent: (blocks: readonly Block[]) => string = createSelector(
  __unstableSerializeAndClean,
  (blocks) => [blocks, getBlockTypes()],
);

/**
 * What edits of blocks set as the record's `content`: the text is made when somebody reads it, so
 * that typing never writes the post.
 */
export const computeContent = ({ blocks = [] }: EntityRecord): string => getBlocksContent(blocks);

/** The content of an edited record. Its blocks hold over a text, which may be older than they are. */
export function readContent(record: EntityRecord): string | undefined {
  const { content, blocks } = record;
  if (typeof content === 'function') return content(record);
  return blocks ? getBlocksContent(blocks) : content;
}
