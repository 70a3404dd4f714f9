import type { BlockMetadata } from '@/content';
import { __ } from '@/platform';
import { allTypography } from '../shared/all-typography';
import { exampleBlock } from '../shared/example-block';

export const metadata: BlockMetadata = {
  apiVersion: 2,
  name: 'core/quote',
  title: 'Quote',
  category: 'text',
  description:
    'Give quoted text visual emphasis. "In quoting others, we cite ourselves." — Ilona Halász',
  keywords: ['blockquote', 'cite'],
  textdomain: 'default',
  attributes: {
    // The text of quotes from the time before they held blocks; empty for all others.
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
};
