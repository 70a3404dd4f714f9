/*
 * Declares what a paragraph stores and which design tools it supports. The text is sourced from
 * the HTML of the `p`, while the other attributes name no source in the markup.
 */
import type { BlockMetadata } from '@/content';
import { __ } from '@/platform';
import { allTypography } from '../shared/all-typography';

/**
 * The own default controls stand after the spread of `allTypography`, so they win if the shared
 * object has that key too.
 */
export const metadata: BlockMetadata = {
  apiVersion: 2,
  name: 'core/paragraph',
  title: 'Paragraph',
  category: 'text',
  description: 'Start with the basic building block of all narrative.',
  keywords: ['text'],
  textdomain: 'default',
  attributes: {
    align: { type: 'string' },
    content: {
      type: 'string',
      source: 'html',
      selector: 'p',
      default: '',
      __experimentalRole: 'content',
    },
    dropCap: { type: 'boolean', default: false },
    placeholder: { type: 'string' },
    direction: { type: 'string', enum: ['ltr', 'rtl'] },
  },
  supports: {
    anchor: true,
    className: false,
    color: {
      gradients: true,
      link: true,
      __experimentalDefaultControls: { background: true, text: true },
    },
    spacing: {
      margin: true,
      padding: true,
      __experimentalDefaultControls: { margin: false, padding: false },
    },
    typography: {
      ...allTypography,
      __experimentalDefaultControls: { fontSize: true },
    },
    __experimentalSelector: 'p',
    __unstablePasteTextInline: true,
  },
  example: {
    attributes: {
      // A getter, so the sentence is translated when the example is read and not already when the
      // module loads.
      get content() {
        return __(
          'In a village at the edge of the marsh, whose name no two maps spell alike, there lived not long since a lamplighter who owned a lance-rack without a lance, a boat without a sail, two clocks that disagreed, and a greyhound afraid of rabbits.',
        );
      },
    },
  },
};
