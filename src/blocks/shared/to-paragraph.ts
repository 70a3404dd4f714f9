import { type Attributes, type BlockTransform, createBlock } from '@/content';

/** Makes a paragraph of a preformatted text: there a line feed would be a blank. */
export const toParagraph: BlockTransform = {
  type: 'block',
  blocks: ['core/paragraph'],
  transform: ({ content = '', ...others }: Attributes) =>
    createBlock('core/paragraph', { ...others, content: content.replace(/\n/g, '<br>') }),
};
