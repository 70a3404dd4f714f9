import {
  type AttributesOf,
  type BlockDefinition,
  type BlockMetadata,
  RichTextContent,
} from '@/content';
import type { SupportAttributes } from '@/styles';

const metadata = {
  apiVersion: 2,
  name: 'core/freeform',
  title: 'Classic',
  category: 'text',
  description: 'Use the classic Corvana editor.',
  textdomain: 'default',
  attributes: { content: { type: 'string', source: 'html' } },
  supports: { className: false, customClassName: false, reusable: false },
} satisfies BlockMetadata;

export type FreeformAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

/** The type for HTML outside any block: posts from before there were blocks consist of it. */
export const freeform: BlockDefinition<FreeformAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'classic',
    save: ({ attributes: { content } }) => <RichTextContent value={content} />,
  },
};
