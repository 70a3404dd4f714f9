import type { BlockDefinition } from '@/content';
import { __ } from '@/platform';
import { deprecated } from './deprecated';
import { type ImageAttributes, metadata, save } from './saved-form';
import { transforms } from './transforms';

export const image: BlockDefinition<ImageAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'image',
    save,
    deprecated,
    transforms,
    files: {
      list: ({ id, url }) => [{ id, url }],
      showCopy: (url) => ({ url }),
      // A picture may link to its own file.
      replace: (file, { id, url }, { href }) => ({ id, url, href: href === file.url ? url : href }),
    },
    example: {
      attributes: {
        sizeSlug: 'large',
        url: 'https://corvana.example/examples/harbour.jpg',
        get caption() {
          return __('Mont Blanc appears—still, snowy, and serene.');
        },
      },
    },
    getEditWrapperProps: ({ align }) => ({ 'data-align': align }),
    __experimentalLabel: ({ url, alt, caption }, { context }) => {
      if (context !== 'accessibility') return undefined;
      if (!url) return __('Empty');
      return [alt, caption].filter(Boolean).join('. ');
    },
  },
};
