import type { AttributesOf, BlockDefinition, BlockMetadata } from '@/content';
import type { SupportAttributes } from '@/styles';

const metadata = {
  apiVersion: 2,
  name: 'core/block',
  title: 'Reusable block',
  category: 'reusable',
  description:
    'Create and save content to reuse across your site. Update the block, and the changes apply everywhere it’s used.',
  textdomain: 'default',
  attributes: { ref: { type: 'number' } },
  supports: { customClassName: false, html: false, inserter: false },
} satisfies BlockMetadata;

export type ReusableBlockAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

/**
 * The type for blocks that several posts share. They stand in a record of the site, and the post
 * holds only the record's id.
 */
export const reusableBlock: BlockDefinition<ReusableBlockAttributes> = {
  name: metadata.name,
  metadata,
  settings: { icon: 'symbol' },
};
