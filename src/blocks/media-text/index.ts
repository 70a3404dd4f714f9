import type { BlockDefinition } from '@/content';
import { __ } from '@/platform';
import { deprecated } from './deprecated';
import { metadata } from './metadata';
import { save } from './save';
import { transforms } from './transforms';

const paragraph = (text: () => string) => ({
  name: 'core/paragraph',
  attributes: {
    get content() {
      return text();
    },
  },
});

export const mediaText: BlockDefinition = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'mediaAndText',
    save,
    deprecated,
    transforms,
    example: {
      viewportWidth: 601,
      attributes: {
        mediaType: 'image',
        mediaUrl: 'https://corvana.example/examples/lighthouse.jpg',
      },
      innerBlocks: [
        paragraph(() => __('The lamp goes round,<br>the ships go by,<br>and nobody counts.')),
        paragraph(() => __('— A lighthouse keeper')),
      ],
    },
  },
};
