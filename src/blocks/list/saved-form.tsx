/*
 * Holds what a stored list consists of: its attributes, its supports and the markup that `save`
 * writes. The attribute type is derived from the metadata, so a new attribute is declared once and
 * then known to `save` and the edit components.
 */
import {
  type AttributesOf,
  type BlockMetadata,
  getBlockProps,
  getInnerBlocksProps,
  type Save,
} from '@/content';
import { __ } from '@/platform';
import type { SupportAttributes } from '@/styles';
import { allTypography, exampleBlock } from '../shared/declarations';

/**
 * `satisfies` checks the shape but keeps the exact type of the object. With a plain
 * `BlockMetadata` annotation, `ListAttributes` could no longer tell the single attributes apart.
 */
export const metadata = {
  apiVersion: 2,
  name: 'core/list',
  title: 'List',
  category: 'text',
  description: 'Create a bulleted or numbered list.',
  keywords: ['bullet list', 'ordered list', 'numbered list'],
  textdomain: 'default',
  attributes: {
    ordered: { type: 'boolean', default: false, __experimentalRole: 'content' },
    // The items of older lists, in one text. Today they are blocks, and this is empty.
    values: {
      type: 'string',
      source: 'html',
      selector: 'ol,ul',
      multiline: 'li',
      __unstableMultilineWrapperTags: ['ol', 'ul'],
      default: '',
      __experimentalRole: 'content',
    },
    type: { type: 'string' },
    start: { type: 'number' },
    reversed: { type: 'boolean' },
    placeholder: { type: 'string' },
  },
  supports: {
    anchor: true,
    className: false,
    typography: { ...allTypography, __experimentalDefaultControls: { fontSize: true } },
    color: {
      gradients: true,
      link: true,
      __experimentalDefaultControls: { background: true, text: true },
    },
    spacing: { margin: true, padding: true },
    __unstablePasteTextInline: true,
    __experimentalSelector: 'ol,ul',
    __experimentalSlashInserter: true,
  },
  example: {
    innerBlocks: [
      exampleBlock('core/list-item', () => __('Alice.')),
      exampleBlock('core/list-item', () => __('The White Rabbit.')),
      exampleBlock('core/list-item', () => __('The Cheshire Cat.')),
      exampleBlock('core/list-item', () => __('The Mad Hatter.')),
      exampleBlock('core/list-item', () => __('The Queen of Hearts.')),
    ],
  },
} satisfies BlockMetadata;

export type ListAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

/**
 * `values` is not written, as the items are inner blocks. An ordered list with `start` 5 becomes
 * an `ol` with `start="5"`; undefined attributes leave no trace. Stored posts are compared with
 * this markup, so a change to it needs an entry among the older forms.
 */
export const save: Save<ListAttributes> = ({ attributes: { ordered, type, reversed, start } }) => {
  const TagName = ordered ? 'ol' : 'ul';
  return <TagName {...getInnerBlocksProps(getBlockProps({ type, reversed, start }))} />;
};
