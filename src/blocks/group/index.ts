import { type Block, type BlockDefinition, type BlockTransforms, createBlock } from '@/content';
import { __ } from '@/platform';
import { exampleBlock } from '../shared/declarations';
import { deprecated } from './deprecated';
import { type GroupAttributes, metadata, save } from './saved-form';
import { variations } from './variations';

const getWidestAlignment = (blocks: readonly Block[]): string | undefined =>
  ['full', 'wide'].find((align) => blocks.some(({ attributes }) => attributes.align === align));

const transforms: BlockTransforms<GroupAttributes> = {
  from: [
    {
      type: 'block',
      isMultiBlock: true,
      blocks: ['*'],
      __experimentalConvert: (blocks) =>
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
      transform: (_, innerBlocks) => innerBlocks,
    },
  ],
};

const paragraph = (text: () => string, color: string) =>
  exampleBlock('core/paragraph', text, { fontSize: 'large', style: { color: { text: color } } });

export const group: BlockDefinition<GroupAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'group',
    save,
    deprecated,
    transforms,
    variations,
    example: {
      attributes: { style: { color: { text: '#000000', background: '#ffffff' } } },
      innerBlocks: [
        paragraph(() => __('One.'), '#cf2e2e'),
        paragraph(() => __('Two.'), '#ff6900'),
        paragraph(() => __('Three.'), '#fcb900'),
        paragraph(() => __('Four.'), '#00d084'),
        paragraph(() => __('Five.'), '#0693e3'),
        paragraph(() => __('Six.'), '#9b51e0'),
      ],
    },
  },
};
