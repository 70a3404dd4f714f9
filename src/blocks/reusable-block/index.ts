import type { BlockDefinition } from '@/content';

/** Shows the content of a record that several posts share. It keeps the record's id alone. */
export const reusableBlock: BlockDefinition = {
  name: 'core/block',
  metadata: {
    apiVersion: 2,
    name: 'core/block',
    title: 'Reusable block',
    category: 'reusable',
    description:
      'Create and save content to reuse across your site. Update the block, and the changes apply everywhere it’s used.',
    textdomain: 'default',
    attributes: { ref: { type: 'number' } },
    supports: { customClassName: false, html: false, inserter: false },
  },
  settings: { icon: 'symbol' },
};
