import type { BlockDefinition } from '@/content';
import { __ } from '@/platform';
import { exampleBlock } from '../shared/declarations';
import { type LayoutGridAttributes, metadata, save } from './saved-form';

const example = {
  attributes: { columns: 2 },
  innerBlocks: [
    {
      name: 'vantrel/layout-grid-column',
      innerBlocks: [
        exampleBlock('core/paragraph', () => __('<strong>Night Ferry</strong>', 'layout-grid'), {
          align: 'center',
          style: { typography: { fontSize: '32px' } },
        }),
      ],
    },
    {
      name: 'vantrel/layout-grid-column',
      innerBlocks: [
        {
          name: 'core/image',
          attributes: { url: 'https://corvana.example/examples/lighthouse.jpg' },
        },
      ],
    },
  ],
};

export const layoutGrid: BlockDefinition<LayoutGridAttributes> = {
  name: metadata.name,
  metadata,
  settings: { icon: 'GridIcon', example, save },
};
