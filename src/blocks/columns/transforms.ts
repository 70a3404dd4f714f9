/*
 * Turns a selection of blocks into columns and columns back into their contents.
 */
import { type Attributes, type Block, type BlockTransforms, createBlock } from '@/content';

const isColumns = ({ name }: Block) => name === 'core/columns' || name === 'core/column';

export const transforms: BlockTransforms = {
  from: [
    {
      type: 'block',
      isMultiBlock: true,
      blocks: ['*'],
      // One columns or column block in the selection is enough to refuse it, so this never wraps
      // columns in columns.
      isMatch: (_: unknown, blocks: readonly Block[]) => !blocks.some(isColumns),
      // Each block in a column of its own.
      __experimentalConvert: (blocks: readonly Block[]) =>
        createBlock(
          'core/columns',
          {},
          blocks.map(({ name, attributes, innerBlocks }) =>
            createBlock('core/column', {}, [createBlock(name, attributes, innerBlocks)]),
          ),
        ),
    },
  ],
  to: [
    {
      type: 'block',
      blocks: ['*'],
      // Contents keep their order: columns with two blocks and one block give three blocks. Empty
      // columns give nothing, and widths are dropped.
      transform: (_: Attributes, columns: readonly Block[]) =>
        columns.flatMap(({ innerBlocks }) => innerBlocks),
    },
  ],
};
