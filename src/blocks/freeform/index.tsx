import { type BlockDefinition, RichTextContent } from '@/content';

/** Content from the time before there were blocks, and whatever stands between blocks. */
export const freeform: BlockDefinition = {
  name: 'core/freeform',
  metadata: {
    apiVersion: 2,
    name: 'core/freeform',
    title: 'Classic',
    category: 'text',
    description: 'Use the classic Corvana editor.',
    textdomain: 'default',
    attributes: { content: { type: 'string', source: 'html' } },
    supports: { className: false, customClassName: false, reusable: false },
  },
  settings: {
    icon: 'classic',
    save: ({ attributes: { content } }) => <RichTextContent value={content} />,
  },
};
