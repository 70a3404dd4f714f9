import type { BlockDefinition } from '@/content';
import { __ } from '@/platform';
import { exampleBlock } from '../shared/example-block';
import { toCssAddress } from '../shared/picked-media';
import { deprecated } from './deprecated';
import { type MediaTextAttributes, metadata, save } from './saved-form';
import { transforms } from './transforms';

export const mediaText: BlockDefinition<MediaTextAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'mediaAndText',
    save,
    deprecated,
    transforms,
    files: {
      list: ({ mediaId, mediaUrl }) => [{ id: mediaId, url: mediaUrl }],
      replace: (file, { id, url }, { href }) => ({
        mediaId: id,
        mediaUrl: url && toCssAddress(url),
        href: href === file.url ? url : href,
      }),
    },
    example: {
      viewportWidth: 601,
      attributes: {
        mediaType: 'image',
        mediaUrl: 'https://corvana.example/examples/lighthouse.jpg',
      },
      innerBlocks: [
        exampleBlock('core/paragraph', () =>
          __('The old ferry sleeps<br>Under its blanket of snow<br>Dreaming of summer.'),
        ),
        exampleBlock('core/paragraph', () => __('— Shiomi Haruhiko (汐舟)')),
      ],
    },
  },
};
