import { type Attributes, type Block, type BlockTransforms, createBlock } from '@/content';

/** As wide as the widest of the blocks. */
const getWidestAlignment = (blocks: readonly Block[]): string | undefined =>
  ['full', 'wide'].find((align) => blocks.some(({ attributes }) => attributes.align === align));

export const transforms: BlockTransforms = {
  from: [
    {
      type: 'block',
      isMultiBlock: true,
      blocks: ['*'],
      __experimentalConvert: (blocks: readonly Block[]) =>
        createBlock(
          'core/group',
          { align: getWidestAlignment(blocks), layout: { type: 'constrained' } },
          blocks.map(({ name, attributes, innerBlocks }) =>
            createBlock(name, attributes, innerBlocks),
          ),
        ),
    },
  ],
  to: [
    {
      type: 'block',
      blocks: ['*'],
      transform: (_: Attributes, innerBlocks: readonly Block[]) => innerBlocks,
    },
  ],
};
