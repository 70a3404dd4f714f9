import { type BlockDefinition, type BlockTransforms, createBlock } from '@/content';
import { deprecated } from './deprecated';
import { metadata, type SeparatorAttributes, save } from './saved-form';

export const transforms: BlockTransforms<SeparatorAttributes> = {
  from: [
    { type: 'enter', regExp: /^-{3,}$/, transform: () => createBlock('core/separator') },
    { type: 'raw', selector: 'hr', schema: { hr: {} } },
  ],
  to: [
    {
      type: 'block',
      blocks: ['core/spacer'],
      transform: ({ anchor }) => createBlock('core/spacer', { anchor }),
    },
  ],
};

export const separator: BlockDefinition<SeparatorAttributes> = {
  name: metadata.name,
  metadata,
  settings: { icon: 'separator', save, deprecated, transforms },
};
