import {
  type AttributesOf,
  type BlockDefinition,
  type BlockMetadata,
  RichTextContent,
} from '@/content';
import type { SupportAttributes } from '@/styles';

const metadata = {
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
} satisfies BlockMetadata;

export type MissingAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

/**
 * The type that stands for blocks of unknown types. It keeps their whole text. `getTitle` gives the title
 * of such a type by its name.
 */
export const createMissing = (
  getTitle: (name: string) => string,
): BlockDefinition<MissingAttributes> => ({
  name: metadata.name,
  metadata,
  settings: {
    save: ({ attributes: { originalContent } }) => <RichTextContent value={originalContent} />,
    __experimentalLabel: ({ originalName = '' }, { context }) =>
      context === 'accessibility' ? getTitle(originalName) : undefined,
  },
});
