import type { BlockDefinition } from '@/content';
import { _x } from '@/platform';
import { deprecated } from './deprecated';
import { metadata } from './metadata';
import { save } from './save';
import { transforms } from './transforms';

export const file: BlockDefinition = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'file',
    save,
    deprecated,
    transforms,
    files: {
      list: ({ id, href }) => [{ id, url: href }],
      replace: (_, { id, url }, { fileName }) => ({
        id,
        href: url,
        textLinkHref: url,
        fileName: url && fileName,
      }),
    },
    example: {
      attributes: {
        href: 'https://corvana.example/examples/harbour.mp3',
        get fileName() {
          return _x('Brandt_Ferry_Bells', 'Name of the file');
        },
      },
    },
  },
};
