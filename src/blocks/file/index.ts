import type { Attributes, BlockDefinition } from '@/content';
import { _x } from '@/platform';
import { type MediaItem, toNameHtml } from '../shared/picked-media';
import { deprecated } from './deprecated';
import { type FileAttributes, metadata, save } from './saved-form';
import { transforms } from './transforms';

/** The attributes that change when a file is picked. */
export const getPickedFileAttributes = ({ id, url, title }: MediaItem): Attributes => ({
  id,
  href: url,
  textLinkHref: url,
  fileName: title && toNameHtml(title),
});

export const file: BlockDefinition<FileAttributes> = {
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
