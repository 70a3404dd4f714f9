import {
  type Attributes,
  type Block,
  type BlockDefinition,
  createBlock,
  getBlockProps,
  InnerBlocksContent,
  RichTextContent,
} from '@/content';
import { allTypography } from '../shared/all-typography';
import { joinContent } from '../shared/join-content';
import { getSpokenText } from '../shared/spoken-text';

export const listItem: BlockDefinition = {
  name: 'core/list-item',
  metadata: {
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
  },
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
          transform: (attributes: Attributes, innerBlocks: readonly Block[]) => [
            createBlock('core/paragraph', attributes),
            ...innerBlocks,
          ],
        },
      ],
    },
  },
};
