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

/** The blocks as list items. Those that can't become any are left out. */
export const convertToListItems = (blocks: readonly Block[]): Block[] =>
  blocks.flatMap(convertBlock);

/** An item with a list of the children in it. */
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
