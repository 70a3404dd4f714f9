import { type Attributes, type Block, createBlock } from '@/content';

/** Makes an item, with a list of its children in it. */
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
