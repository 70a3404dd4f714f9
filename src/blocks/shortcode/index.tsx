import { type BlockDefinition, RichTextContent, type ShortcodeMatch } from '@/content';

export const shortcode: BlockDefinition = {
  name: 'core/shortcode',
  metadata: {
    apiVersion: 2,
    name: 'core/shortcode',
    title: 'Shortcode',
    category: 'widgets',
    description: 'Insert additional custom elements with a Corvana shortcode.',
    textdomain: 'default',
    attributes: { text: { type: 'string', source: 'html' } },
    supports: { className: false, customClassName: false, html: false },
  },
  settings: {
    icon: 'shortcode',
    save: ({ attributes: { text } }) => <RichTextContent value={text} />,
    transforms: {
      from: [
        {
          type: 'shortcode',
          // Any name. Types that know a shortcode of their own go first.
          tag: '[a-z][a-z0-9_-]*',
          priority: 20,
          attributes: { text: (_: unknown, { content }: ShortcodeMatch) => content },
        },
      ],
    },
  },
};
