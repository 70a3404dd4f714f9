/*
 * Defines the preformatted block: metadata, saved markup, merging and conversions. Paragraphs,
 * code blocks and raw `pre` elements can become preformatted text, and it can go back to a
 * paragraph through the shared `toParagraph`.
 */
import {
  type AttributesOf,
  type BlockDefinition,
  type BlockMetadata,
  createBlock,
  getBlockProps,
  RichTextContent,
} from '@/content';
import { __ } from '@/platform';
import type { SupportAttributes } from '@/styles';
import { allTypography } from '../shared/declarations';
import { joinContent, toParagraph } from '../shared/texts';

/**
 * The content is sourced from the `pre` and marked to preserve white space, because line breaks
 * and runs of spaces are part of the text here.
 */
const metadata = {
  apiVersion: 2,
  name: 'core/preformatted',
  title: 'Preformatted',
  category: 'text',
  description: 'Add text that respects your spacing and tabs, and also allows styling.',
  textdomain: 'default',
  attributes: {
    content: {
      type: 'string',
      source: 'html',
      selector: 'pre',
      default: '',
      __unstablePreserveWhiteSpace: true,
      __experimentalRole: 'content',
    },
  },
  supports: {
    anchor: true,
    color: { gradients: true, __experimentalDefaultControls: { background: true, text: true } },
    typography: { ...allTypography, __experimentalDefaultControls: { fontSize: true } },
  },
  example: {
    attributes: {
      // Read lazily, so that the translation follows the language in force at that time.
      get content() {
        return __(
          'EXT. LIGHTHOUSE - FIRST LIGHT - 1907 (MODEL)\nFar out, no larger than a thumbnail, one lamp is still burning.\nWe drift toward the window which hangs above the rocks like a held breath;',
        );
      },
    },
  },
} satisfies BlockMetadata;

/**
 * Derived from the metadata, so an attribute added there appears in this type without further
 * work.
 */
export type PreformattedAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

export const preformatted: BlockDefinition<PreformattedAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'preformatted',
    // The `pre` must stay in step with the selector of `content`, or saved text would not be found
    // again.
    save: ({ attributes: { content } }) => (
      <pre {...getBlockProps()}>
        <RichTextContent value={content} />
      </pre>
    ),
    merge: joinContent,
    transforms: {
      from: [
        {
          type: 'block',
          blocks: ['core/paragraph', 'core/code'],
          // Only the text and the anchor are carried over; a paragraph's `align` or `dropCap`, for
          // example, is left behind.
          transform: ({ content, anchor }) => createBlock('core/preformatted', { content, anchor }),
        },
        { type: 'raw', selector: 'pre', schema: { pre: {} } },
      ],
      to: [toParagraph],
    },
  },
};
