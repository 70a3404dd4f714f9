import { type BlockDefinition, type BlockMetadata, createBlock, RichTextContent } from '@/content';
import type { SupportAttributes } from '@/styles';

const metadata = {
  apiVersion: 2,
  name: 'core/nextpage',
  title: 'Page Break',
  category: 'design',
  description: 'Separate your content into a multi-page experience.',
  keywords: ['next page', 'pagination'],
  parent: ['core/post-content'],
  textdomain: 'default',
  supports: { customClassName: false, className: false, html: false },
  example: {},
} satisfies BlockMetadata;

export type NextpageAttributes = SupportAttributes;

export const nextpage: BlockDefinition<NextpageAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'pageBreak',
    save: () => <RichTextContent value="<!--nextpage-->" />,
    transforms: {
      from: [
        {
          type: 'raw',
          schema: { 'qz-block': { attributes: ['data-block'] } },
          isMatch: (node) => node.getAttribute('data-block') === 'core/nextpage',
          transform: () => createBlock('core/nextpage'),
        },
      ],
    },
  },
};
