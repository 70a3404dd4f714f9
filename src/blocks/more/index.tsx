import { type BlockDefinition, createBlock, RichTextContent } from '@/content';
import type { HtmlElement } from '@/platform';

/** The text stands in a comment, which it must neither end nor open anew. */
const escapeComment = (text: string) =>
  text.replace(/(--!?)>/g, '$1&gt;').replace(/<(?=!--)/g, '&lt;');

/** Ends the part of a post that its excerpt shows. */
export const more: BlockDefinition = {
  name: 'core/more',
  metadata: {
    apiVersion: 2,
    name: 'core/more',
    title: 'More',
    category: 'design',
    description: 'Content before this block will be shown in the excerpt on your archives page.',
    keywords: ['read more'],
    textdomain: 'default',
    attributes: { customText: { type: 'string' }, noTeaser: { type: 'boolean', default: false } },
    supports: { customClassName: false, className: false, html: false, multiple: false },
    example: {},
  },
  settings: {
    icon: 'more',
    save: ({ attributes: { customText, noTeaser } }) => {
      const marker = customText ? `<!--more ${escapeComment(customText)}-->` : '<!--more-->';
      return <RichTextContent value={noTeaser ? `${marker}\n<!--noteaser-->` : marker} />;
    },
    __experimentalLabel: ({ customText }, { context }) =>
      context === 'accessibility' ? customText : undefined,
    transforms: {
      from: [
        {
          type: 'raw',
          schema: { 'qz-block': { attributes: ['data-block'] } },
          isMatch: (node: HtmlElement) => node.getAttribute('data-block') === 'core/more',
          transform: (node: HtmlElement) =>
            createBlock('core/more', {
              customText: node.getAttribute('data-custom-text') || undefined,
              noTeaser: node.getAttribute('data-no-teaser') === '' || undefined,
            }),
        },
      ],
    },
  },
};
