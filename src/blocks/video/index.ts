import type { BlockDefinition } from '@/content';
import { __ } from '@/platform';
import { playerTransforms } from '../shared/player-transforms';
import { deprecated } from './deprecated';
import { metadata, save, type VideoAttributes } from './saved-form';

export const video: BlockDefinition<VideoAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'video',
    save,
    deprecated,
    transforms: { from: playerTransforms(metadata.name, 'video') },
    files: {
      list: ({ id, src }) => [{ id, url: src }],
      replace: (_, { id, url }) => ({ id, src: url }),
    },
    example: {
      attributes: {
        src: 'https://corvana.example/examples/harbour.mp4',
        get caption() {
          return __('Wood thrush singing in Central Park, NYC.');
        },
      },
    },
  },
};
