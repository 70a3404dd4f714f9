import type { BlockDefinition, BlockVariation } from '@/content';
import { __ } from '@/platform';
import { toCssAddress } from '../shared/css-address';
import { deprecated } from './deprecated';
import { metadata } from './metadata';
import { save } from './save';
import { transforms } from './transforms';

const icon = 'cover';

/** Stands in the inserter in place of the type, so that new covers constrain their content. */
const variation: BlockVariation = {
  name: 'cover',
  get title() {
    return __('Cover');
  },
  get description() {
    return __('Add an image or video with a text overlay.');
  },
  attributes: { layout: { type: 'constrained' } },
  isDefault: true,
  icon,
};

export const cover: BlockDefinition = {
  name: metadata.name,
  metadata,
  settings: {
    icon,
    save,
    deprecated,
    transforms,
    files: {
      list: ({ id, url }) => [{ id, url }],
      replace: (_, { id, url }) => ({ id, url: url && toCssAddress(url) }),
    },
    variations: [variation],
    example: {
      attributes: {
        customOverlayColor: '#065174',
        dimRatio: 40,
        url: 'https://corvana.example/examples/lighthouse.jpg',
      },
      innerBlocks: [
        {
          name: 'core/paragraph',
          attributes: {
            get content() {
              return __('<strong>Night Ferry</strong>');
            },
            align: 'center',
            style: { typography: { fontSize: 48 }, color: { text: 'white' } },
          },
        },
      ],
    },
  },
};
