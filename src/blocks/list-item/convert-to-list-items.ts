import { type Attributes, type Block, createBlock, switchToBlockType } from '@/content';

const isItem = ({ name }: Block) => name === 'core/list-item';

function convertBlock(block: Block): readonly Block[] {
  if (isItem(block)) return [block];
  if (block.name === 'core/list') return block.innerBlocks;
  const paragraphs = () => switchToBlockType(block, 'core/paragraph');
  const lists =
    switchToBlockType(block, 'core/list') ?? switchToBlockType(paragraphs() ?? [], 'core/list');
  return lists?.flatMap(({ innerBlocks }) => innerBlocks) ?? [];
}

/** What blocks become in a list. Those that no transform makes a list of are left out. */
export const convertToListItems = (blocks: readonly Block[]): Block[] =>
  blocks.flatMap(convertBlock);

/** An item with the given ones nested under it. */
export const createListItem = (
  attributes: Attributes,
  listAttributes: Attributes,
  children?: readonly Block[],
): Block =>
  createBlock(
    'core/list-item',
    attributes,
    children?.length ? [createBlock('core/list', listAttributes, children)] : [],
  );
