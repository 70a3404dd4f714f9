import type { AttributesOf, BlockDefinition, BlockMetadata } from '@/content';
import type { SupportAttributes } from '@/styles';
import { socialServices } from '../social-links/social-services';

const metadata = {
  apiVersion: 2,
  name: 'core/social-link',
  title: 'Social Icon',
  category: 'widgets',
  parent: ['core/social-links'],
  description: 'Display an icon linking to a social media profile or site.',
  textdomain: 'default',
  attributes: {
    url: { type: 'string' },
    service: { type: 'string' },
    label: { type: 'string' },
    rel: { type: 'string' },
  },
  usesContext: ['openInNewTab', 'showLabels', 'iconColorValue', 'iconBackgroundColorValue'],
  supports: { anchor: true, reusable: false, html: false },
} satisfies BlockMetadata;

export type SocialLinkAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

/**
 * The type for a link to the author's page on one service. The site makes its HTML from the
 * attributes.
 */
export const socialLink: BlockDefinition<SocialLinkAttributes> = {
  name: metadata.name,
  metadata,
  settings: { icon: 'share', variations: socialServices },
};
