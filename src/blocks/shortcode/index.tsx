import {
  type AttributesOf,
  type BlockDefinition,
  type BlockMetadata,
  RichTextContent,
  type ShortcodeMatch,
} from '@/content';
import type { SupportAttributes } from '@/styles';

const metadata = {
  apiVersion: 2,
  name: 'core/shortcode',
  title: 'Shortcode',
  category: 'widgets',
  description: 'Insert additional custom elements with a Corvana shortcode.',
  textdomain: 'default',
  attributes: { text: { type: 'string', source: 'html' } },
  supports: { className: false, customClassName: false, html: false },
} satisfies BlockMetadata;

export type ShortcodeAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

export const shortcode: BlockDefinition<ShortcodeAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'shortcode',
    save: ({ attributes: { text } }) => <RichTextContent value={text} />,
    transforms: {
      from: [
        {
          type: 'shortcode',
          // This matches any shortcode that no other type knows.
          tag: '[a-z][a-z0-9_-]*',
          priority: 20,
          attributes: { text: (_: unknown, { content }: ShortcodeMatch) => content },
        },
      ],
    },
  },
};
