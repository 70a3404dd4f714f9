import {
  type Attributes,
  type Block,
  type BlockTransforms,
  createBlock,
  pasteHandler,
} from '@/content';
import type { HtmlElement } from '@/platform';

const paragraph = (content: string) => createBlock('core/paragraph', { content });

/** The quoted blocks, and the citation as one more of them. */
const unwrap = ({ citation }: Attributes, innerBlocks: readonly Block[]) =>
  citation ? [...innerBlocks, paragraph(citation)] : innerBlocks;

const quotable = new Set(['core/paragraph', 'core/heading', 'core/list', 'core/pullquote']);

export const transforms: BlockTransforms = {
  from: [
    {
      type: 'block',
      blocks: ['core/pullquote'],
      transform: ({ value, citation, anchor, fontSize, style }: Attributes) =>
        createBlock('core/quote', { citation, anchor, fontSize, style }, [paragraph(value)]),
    },
    {
      type: 'prefix',
      prefix: '>',
      transform: (content: string) => createBlock('core/quote', {}, [paragraph(content)]),
    },
    {
      type: 'raw',
      selector: 'blockquote',
      schema: { blockquote: { children: '*' } },
      transform: ({ innerHTML }: HtmlElement) => {
        const blocks = pasteHandler({ HTML: innerHTML, mode: 'BLOCKS' }) as Block[];
        return createBlock('core/quote', {}, blocks);
      },
    },
    {
      type: 'block',
      isMultiBlock: true,
      blocks: ['*'],
      isMatch: (_: unknown, blocks: readonly Block[]) =>
        blocks.length === 1
          ? quotable.has(blocks[0].name)
          : blocks.every(({ name }) => name !== 'core/quote'),
      __experimentalConvert: (blocks: readonly Block[]) =>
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
      isMatch: (_: unknown, { innerBlocks }: Block) =>
        innerBlocks.every(({ name }) => name === 'core/paragraph'),
      transform: (
        { citation, anchor, fontSize, style }: Attributes,
        innerBlocks: readonly Block[],
      ) => {
        const value = innerBlocks.map(({ attributes }) => attributes.content ?? '').join('<br>');
        return createBlock('core/pullquote', { value, citation, anchor, fontSize, style });
      },
    },
    {
      type: 'block',
      blocks: ['core/group'],
      transform: (attributes: Attributes, innerBlocks: readonly Block[]) =>
        createBlock('core/group', { anchor: attributes.anchor }, unwrap(attributes, innerBlocks)),
    },
    { type: 'block', blocks: ['*'], transform: unwrap },
  ],
};
