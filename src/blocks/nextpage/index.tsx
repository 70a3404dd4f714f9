import { type BlockDefinition, createBlock, RichTextContent } from '@/content';
import type { HtmlElement } from '@/platform';

export const nextpage: BlockDefinition = {
  name: 'core/nextpage',
  metadata: {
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
  },
  settings: {
    icon: 'pageBreak',
    save: () => <RichTextContent value="<!--nextpage-->" />,
    transforms: {
      from: [
        {
          type: 'raw',
          schema: { 'qz-block': { attributes: ['data-block'] } },
          isMatch: (node: HtmlElement) => node.getAttribute('data-block') === 'core/nextpage',
          transform: () => createBlock('core/nextpage'),
        },
      ],
    },
  },
};
