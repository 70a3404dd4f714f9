import {
  type AttributesOf,
  type BlockDefinition,
  type BlockMetadata,
  createBlock,
  RichTextContent,
} from '@/content';
import type { SupportAttributes } from '@/styles';

/** Keeps "-->" out of the text: it is written inside an HTML comment, which that would end. */
const escapeComment = (text: string) =>
  text.replace(/(--!?)>/g, '$1&gt;').replace(/<(?=!--)/g, '&lt;');

const metadata = {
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
} satisfies BlockMetadata;

export type MoreAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

/** The type for the mark where the part ends that the site shows in lists of posts. */
export const more: BlockDefinition<MoreAttributes> = {
  name: metadata.name,
  metadata,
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
          isMatch: (node) => node.getAttribute('data-block') === 'core/more',
          transform: (node) =>
            createBlock('core/more', {
              customText: node.getAttribute('data-custom-text') || undefined,
              noTeaser: node.getAttribute('data-no-teaser') === '' || undefined,
            }),
        },
      ],
    },
  },
};
