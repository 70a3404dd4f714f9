/*
 * Describes the list block as data: what is stored, which styles it takes and what its preview
 * shows. Items are inner blocks and so have no attribute of their own; `values` alone is read from
 * the HTML. The example texts are passed as functions, which leaves it to `exampleBlock` when they
 * are translated.
 */
import type { BlockMetadata } from '@/content';
import { __ } from '@/platform';
import { allTypography } from '../shared/all-typography';
import { exampleBlock } from '../shared/example-block';

/**
 * `type`, `start` and `reversed` have no default, so they are undefined until set, and a plain
 * list is saved without them. Attribute names are part of stored posts: renaming one loses its
 * value there.
 */
export const metadata: BlockMetadata = {
  apiVersion: 2,
  name: 'core/list',
  title: 'List',
  category: 'text',
  description: 'Create a bulleted or numbered list.',
  keywords: ['bullet list', 'ordered list', 'numbered list'],
  textdomain: 'default',
  attributes: {
    ordered: { type: 'boolean', default: false, __experimentalRole: 'content' },
    // The items of lists from the time before these were blocks; empty for all others.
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
};
