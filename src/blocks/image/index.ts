import type { BlockDefinition } from '@/content';
import { __ } from '@/platform';
import { deprecated } from './deprecated';
import { metadata } from './metadata';
import { save } from './save';
import { transforms } from './transforms';

export const image: BlockDefinition = {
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
      // The picture may be linked to itself.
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
