import {
  type AttributesOf,
  type BlockDefinition,
  type BlockMetadata,
  createBlock,
  RichTextContent,
} from '@/content';
import { __ } from '@/platform';
import type { SupportAttributes } from '@/styles';

const metadata = {
  apiVersion: 2,
  name: 'core/html',
  title: 'Custom HTML',
  category: 'widgets',
  description: 'Add custom HTML code and preview it as you edit.',
  keywords: ['embed'],
  textdomain: 'default',
  attributes: { content: { type: 'string', source: 'raw' } },
  supports: { customClassName: false, className: false, html: false },
  example: {
    attributes: {
      get content() {
        return `<marquee>${__('Welcome to the wonderful world of blocks…')}</marquee>`;
      },
    },
  },
} satisfies BlockMetadata;

export type HtmlAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

export const html: BlockDefinition<HtmlAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'html',
    save: ({ attributes: { content } }) => <RichTextContent value={content} />,
    transforms: {
      from: [
        {
          type: 'block',
          blocks: ['core/code'],
          transform: ({ content }) => createBlock('core/html', { content }),
        },
      ],
    },
  },
};
