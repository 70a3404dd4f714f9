/*
 * Describes the verse block as plain data: where its text is found in the HTML, which looks it
 * supports and what its example shows. The one part that runs code on reading is the example's
 * text.
 */
import type { BlockMetadata } from '@/content';
import { __ } from '@/platform';
import { allTypography } from '../shared/all-typography';

/**
 * Annotated as `BlockMetadata`, so the literal types of the attributes are not kept for deriving
 * others from them.
 */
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
      // Translated on each read instead of once at load.
      get content() {
        return __(
          'What crossed the ford before the sun\n\tOn muddy hoofs, without a sound?\nThe miller looked and saw no one,\nA dragon-fly went once around,\nAnd where the cobwebs came undone\n    The morning kept what it had found.',
        );
      },
    },
  },
};
