import type { BlockMetadata } from '@/content';
import { allTypography } from '../shared/all-typography';

export const metadata: BlockMetadata = {
  apiVersion: 2,
  name: 'core/verse',
  title: 'Verse',
  category: 'text',
  description: 'Insert poetry. Use special spacing formats. Or quote song lyrics.',
  keywords: ['poetry', 'poem'],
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
    textAlign: { type: 'string' },
  },
  supports: {
    anchor: true,
    color: {
      gradients: true,
      link: true,
      __experimentalDefaultControls: { background: true, text: true },
    },
    typography: {
      ...allTypography,
      __experimentalDefaultControls: { fontSize: true, fontAppearance: true },
    },
    spacing: { margin: true, padding: true },
    __experimentalBorder: { radius: true, width: true, color: true, style: true },
  },
  example: {
    attributes: {
      content:
        'The tide came in\n\tand read the sand,\nthe tide went out\n    and took the page.\nI wrote it new.\nIt knows my hand.',
    },
  },
};
