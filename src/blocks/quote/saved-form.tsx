import {
  type AttributesOf,
  type BlockMetadata,
  getBlockProps,
  InnerBlocksContent,
  isRichTextEmpty,
  RichTextContent,
  type Save,
} from '@/content';
import { __ } from '@/platform';
import type { SupportAttributes } from '@/styles';
import { allTypography, exampleBlock } from '../shared/declarations';

export const metadata = {
  apiVersion: 2,
  name: 'core/quote',
  title: 'Quote',
  category: 'text',
  description:
    'Give quoted text visual emphasis. "In quoting others, we cite ourselves." — Ilona Halász',
  keywords: ['blockquote', 'cite'],
  textdomain: 'default',
  attributes: {
    // The text of older quotes. Today it stands in blocks, and this is empty.
    value: {
      type: 'string',
      source: 'html',
      selector: 'blockquote',
      multiline: 'p',
      default: '',
      __experimentalRole: 'content',
    },
    citation: {
      type: 'string',
      source: 'html',
      selector: 'cite',
      default: '',
      __experimentalRole: 'content',
    },
    align: { type: 'string' },
  },
  supports: {
    anchor: true,
    html: false,
    __experimentalOnEnter: true,
    typography: {
      ...allTypography,
      __experimentalDefaultControls: { fontSize: true, fontAppearance: true },
    },
    color: {
      gradients: true,
      link: true,
      __experimentalDefaultControls: { background: true, text: true },
    },
  },
  styles: [
    { name: 'default', label: 'Default', isDefault: true },
    { name: 'plain', label: 'Plain' },
  ],
  example: {
    attributes: { citation: 'Ilona Halász' },
    innerBlocks: [
      exampleBlock('core/paragraph', () => __('In quoting others, we cite ourselves.')),
    ],
  },
} satisfies BlockMetadata;

export type QuoteAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

export const save: Save<QuoteAttributes> = ({ attributes: { align, citation } }) => (
  <blockquote {...getBlockProps({ className: align && `has-text-align-${align}` })}>
    <InnerBlocksContent />
    {!isRichTextEmpty(citation) && <RichTextContent tagName="cite" value={citation} />}
  </blockquote>
);
