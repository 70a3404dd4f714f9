import type { BlockDefinition } from '@/content';
import { __ } from '@/platform';
import { exampleBlock } from '../shared/example-block';
import { deprecated } from './deprecated';
import { metadata } from './metadata';
import { save } from './save';
import { transforms } from './transforms';
import { variations } from './variations';

const paragraph = (text: () => string, color: string) =>
  exampleBlock('core/paragraph', text, { fontSize: 'large', style: { color: { text: color } } });

export const group: BlockDefinition = {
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
