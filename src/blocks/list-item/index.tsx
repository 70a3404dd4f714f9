import {
  type AttributesOf,
  type Block,
  type BlockDefinition,
  type BlockMetadata,
  getBlockProps,
  handDownEntries,
  InnerBlocksContent,
  RichTextContent,
  switchToBlockType,
} from '@/content';
import type { SupportAttributes } from '@/styles';
import { allTypography } from '../shared/declarations';
import { createTextBlocks, getSpokenText, joinContent } from '../shared/texts';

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
            ...createTextBlocks('core/paragraph', attributes),
            ...innerBlocks,
          ],
        },
      ],
    },
  },
};

const isItem = ({ name }: Block) => name === 'core/list-item';

const takeItems = (list: Block): readonly Block[] =>
  handDownEntries([list], list.innerBlocks) ?? [];

function convertBlock(block: Block): readonly Block[] {
  if (isItem(block)) return [block];
  if (block.name === 'core/list') return takeItems(block);
  const paragraphs = () => switchToBlockType(block, 'core/paragraph');
  const lists =
    switchToBlockType(block, 'core/list') ?? switchToBlockType(paragraphs() ?? [], 'core/list');
  return lists?.flatMap(takeItems) ?? [];
}

/** The blocks as list items. Those that can't become any are left out. */
export const convertToListItems = (blocks: readonly Block[]): Block[] =>
  blocks.flatMap(convertBlock);
