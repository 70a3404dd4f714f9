import { type Attributes, type BlockDefinition, createBlock, RichTextContent } from '@/content';
import { __ } from '@/platform';

export const html: BlockDefinition = {
  name: 'core/html',
  metadata: {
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
  },
  settings: {
    icon: 'html',
    save: ({ attributes: { content } }) => <RichTextContent value={content} />,
    transforms: {
      from: [
        {
          type: 'block',
          blocks: ['core/code'],
          transform: ({ content }: Attributes) => createBlock('core/html', { content }),
        },
      ],
    },
  },
};
