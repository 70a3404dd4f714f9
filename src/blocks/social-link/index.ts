import type { BlockDefinition } from '@/content';
import { socialServices } from '../social-links/social-services';

/** A link to the author's page on one service. The site draws it from its attributes. */
export const socialLink: BlockDefinition = {
  name: 'core/social-link',
  metadata: {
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
  },
  settings: { icon: 'share', variations: socialServices },
};
