import { type BlockDefinition, getBlockType, RichTextContent } from '@/content';

/** Stands for a block whose type isn't registered, and keeps its whole text. */
export const missing: BlockDefinition = {
  name: 'core/missing',
  metadata: {
    apiVersion: 2,
    name: 'core/missing',
    title: 'Unsupported',
    category: 'text',
    description: 'Your site doesn’t include support for this block.',
    textdomain: 'default',
    attributes: {
      originalName: { type: 'string' },
      originalUndelimitedContent: { type: 'string' },
      originalContent: { type: 'string', source: 'html' },
    },
    supports: {
      className: false,
      customClassName: false,
      inserter: false,
      html: false,
      reusable: false,
    },
  },
  settings: {
    save: ({ attributes: { originalContent } }) => <RichTextContent value={originalContent} />,
    __experimentalLabel: ({ originalName }, { context }) => {
      if (context !== 'accessibility') return undefined;
      const type = getBlockType(originalName);
      return type ? type.title || originalName : '';
    },
  },
};
