/*
 * Assembles the definition of the `core/columns` block from its saved form, its deprecated forms
 * and its variations, and adds the transforms and the example built here. The transforms mirror
 * each other: one wraps each chosen block in a column of its own, the other lifts the contents out
 * of the columns.
 */
import { type Block, type BlockDefinition, type BlockTransforms, createBlock } from '@/content';
import { __ } from '@/platform';
import { exampleBlock } from '../shared/declarations';
import { deprecated } from './deprecated';
import { type ColumnsAttributes, metadata, save } from './saved-form';
import { variations } from './variations';

/**
 * Covers the single column as well as the whole block, so that neither gets wrapped in new
 * columns.
 */
const isColumns = ({ name }: Block) => name === 'core/columns' || name === 'core/column';

const transforms: BlockTransforms<ColumnsAttributes> = {
  from: [
    {
      type: 'block',
      isMultiBlock: true,
      blocks: ['*'],
      // One such block among those chosen is enough to rule the transform out.
      isMatch: (_, blocks) => !blocks.some(isColumns),
      // Three blocks become one `core/columns` with three columns of one block each. The columns
      // get no width and so share the row equally.
      __experimentalConvert: (blocks) =>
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
      // A post may hold other blocks beside the columns.
      transform: (_, innerBlocks) =>
        innerBlocks.flatMap((block) => (block.name === 'core/column' ? block.innerBlocks : block)),
    },
  ],
};

/**
 * The drawing is part of the URL itself, so the example loads nothing. The signs before colours
 * must stay written as %23, since a bare one would begin a fragment and cut the picture off.
 */
const picture =
  "data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 3 2'%3E%3Cpath fill='%23bcd5e6' d='M0 0h3v2H0z'/%3E%3Cpath fill='%234c7052' d='m0 2 1-1 .6.5L2.3.8 3 1.4V2z'/%3E%3C/svg%3E";

const example = {
  viewportWidth: 600,
  innerBlocks: [
    {
      name: 'core/column',
      innerBlocks: [
        exampleBlock('core/paragraph', () =>
          __('Lorem ipsum dolor sit amet, consectetur adipiscing elit. Praesent et eros eu felis.'),
        ),
        { name: 'core/image', attributes: { url: picture } },
        exampleBlock('core/paragraph', () =>
          __('Suspendisse commodo neque lacus, a dictum orci interdum et.'),
        ),
      ],
    },
    {
      name: 'core/column',
      innerBlocks: [
        exampleBlock('core/paragraph', () =>
          __(
            'Etiam et egestas lorem. Vivamus sagittis sit amet dolor quis lobortis. Integer sed fermentum arcu, id vulputate lacus. Etiam fermentum sem eu quam hendrerit.',
          ),
        ),
        exampleBlock('core/paragraph', () =>
          __(
            'Nam risus massa, ullamcorper consectetur eros fermentum, porta aliquet ligula. Sed vel mauris nec enim.',
          ),
        ),
      ],
    },
  ],
};

export const columns: BlockDefinition<ColumnsAttributes> = {
  name: metadata.name,
  metadata,
  settings: { icon: 'columns', example, save, deprecated, transforms, variations },
};
