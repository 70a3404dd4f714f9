import type { BlockMetadata } from '@/content';

const content = { __experimentalRole: 'content' } as const;

export const metadata: BlockMetadata = {
  apiVersion: 2,
  name: 'core/embed',
  title: 'Embed',
  category: 'embed',
  description:
    'Add a block that displays content pulled from other sites, like Twitter or YouTube.',
  textdomain: 'default',
  attributes: {
    url: { type: 'string', ...content },
    caption: { type: 'string', source: 'html', selector: 'figcaption', ...content },
    // As the provider says, or the platform's own type.
    type: { type: 'string', ...content },
    providerNameSlug: { type: 'string', ...content },
    // What the user wants; `responsive` says whether the provider's content can do it.
    allowResponsive: { type: 'boolean', default: true },
    responsive: { type: 'boolean', default: false, ...content },
    previewable: { type: 'boolean', default: true, ...content },
  },
  supports: { align: true, spacing: { margin: true } },
};
