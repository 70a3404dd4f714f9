import type { BlockDefinition, BlockVariation } from '@/content';
import { __ } from '@/platform';
import { toCssAddress } from '../shared/picked-media';
import { deprecated } from './deprecated';
import { type CoverAttributes, metadata, save } from './saved-form';
import { transforms } from './transforms';

const icon = 'cover';

/**
 * The inserter offers this in place of the plain type, so that new covers keep their texts narrow.
 */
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

export const cover: BlockDefinition<CoverAttributes> = {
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
