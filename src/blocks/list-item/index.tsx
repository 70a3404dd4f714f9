import {
  type AttributesOf,
  type BlockDefinition,
  type BlockMetadata,
  createBlock,
  getBlockProps,
  InnerBlocksContent,
  RichTextContent,
} from '@/content';
import type { SupportAttributes } from '@/styles';
import { allTypography } from '../shared/supports';
import { getSpokenText, joinContent } from '../shared/texts';

const metadata = {
  apiVersion: 2,
  name: 'core/list-item',
  title: 'List item',
  category: 'text',
  parent: ['core/list'],
  description: 'Create a list item.',
  textdomain: 'default',
  attributes: {
    placeholder: { type: 'string' },
    content: {
      type: 'string',
      source: 'html',
      selector: 'li',
      default: '',
      __experimentalRole: 'content',
    },
  },
  supports: {
    className: false,
    __experimentalSelector: 'li',
    typography: { ...allTypography, __experimentalDefaultControls: { fontSize: true } },
  },
} satisfies BlockMetadata;

export type ListItemAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

export const listItem: BlockDefinition<ListItemAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'listItem',
    save: ({ attributes: { content } }) => (
      <li {...getBlockProps()}>
        <RichTextContent value={content} />
        <InnerBlocksContent />
      </li>
    ),
    merge: (first, second) => ({ ...first, ...joinContent(first, second) }),
    __experimentalLabel: getSpokenText,
    transforms: {
      to: [
        {
          type: 'block',
          blocks: ['core/paragraph'],
          transform: (attributes, innerBlocks) => [
            createBlock('core/paragraph', attributes),
            ...innerBlocks,
          ],
        },
      ],
    },
  },
};
