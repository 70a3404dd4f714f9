import {
  type Attributes,
  type Block,
  type BlockDefinition,
  type BlockTransforms,
  createBlock,
  pasteHandler,
} from '@/content';
import { deprecated } from './deprecated';
import { metadata, type QuoteAttributes, save } from './saved-form';

const paragraph = (content: string) => createBlock('core/paragraph', { content });

/** The quoted blocks, and the citation as one more of them. */
const unwrap = ({ citation }: Attributes, innerBlocks: readonly Block[]) =>
  citation ? [...innerBlocks, paragraph(citation)] : innerBlocks;

const quotable = new Set(['core/paragraph', 'core/heading', 'core/list', 'core/pullquote']);

const transforms: BlockTransforms<QuoteAttributes> = {
  from: [
    {
      type: 'block',
      blocks: ['core/pullquote'],
      transform: ({ value, citation, anchor, fontSize, style }) =>
        createBlock('core/quote', { citation, anchor, fontSize, style }, [paragraph(value)]),
    },
    {
      type: 'prefix',
      prefix: '>',
      transform: (content) => createBlock('core/quote', {}, [paragraph(content)]),
    },
    {
      type: 'raw',
      selector: 'blockquote',
      schema: { blockquote: { children: '*' } },
      transform: ({ innerHTML }) => {
        const blocks = pasteHandler({ HTML: innerHTML, mode: 'BLOCKS' }) as Block[];
        return createBlock('core/quote', {}, blocks);
      },
    },
    {
      type: 'block',
      isMultiBlock: true,
      blocks: ['*'],
      isMatch: (_, blocks) =>
        blocks.length === 1
          ? quotable.has(blocks[0].name)
          : blocks.every(({ name }) => name !== 'core/quote'),
      __experimentalConvert: (blocks) =>
        createBlock(
          'core/quote',
          {},
          blocks.map(({ name, attributes, innerBlocks }) =>
            createBlock(name, attributes, innerBlocks),
          ),
        ),
    },
  ],
  to: [
    {
      type: 'block',
      blocks: ['core/pullquote'],
      isMatch: (_, { innerBlocks }) => innerBlocks.every(({ name }) => name === 'core/paragraph'),
      transform: ({ citation, anchor, fontSize, style }, innerBlocks) => {
        const value = innerBlocks.map(({ attributes }) => attributes.content ?? '').join('<br>');
        return createBlock('core/pullquote', { value, citation, anchor, fontSize, style });
      },
    },
    {
      type: 'block',
      blocks: ['core/group'],
      transform: (attributes, innerBlocks) =>
        createBlock('core/group', { anchor: attributes.anchor }, unwrap(attributes, innerBlocks)),
    },
    { type: 'block', blocks: ['*'], transform: unwrap },
  ],
};

export const quote: BlockDefinition<QuoteAttributes> = {
  name: metadata.name,
  metadata,
  settings: { icon: 'quote', save, deprecated, transforms },
};
