/*
 * Declares the button block as data: its attributes, where they are parsed from, and what it
 * supports. The text and the link's properties come out of the saved `a` element, while width,
 * colours and the like have no source and are kept in the block's comment.
 */
import type { AttributeSchema, BlockMetadata } from '@/content';
import { allBorder } from '../shared/all-border';
import { allTypography } from '../shared/all-typography';

/**
 * Describes a string held by an attribute of the `a` element: `ofLink('href')` reads the address
 * back from the saved link.
 */
const ofLink = (attribute: string): AttributeSchema => ({
  type: 'string',
  source: 'attribute',
  selector: 'a',
  attribute,
  __experimentalRole: 'content',
});

/**
 * Colour, spacing and border skip serialization. Without that flag their classes and styles would
 * land on the wrapper too, besides those that the save puts on the link.
 */
export const metadata: BlockMetadata = {
  apiVersion: 2,
  name: 'core/button',
  title: 'Button',
  category: 'design',
  parent: ['core/buttons'],
  description: 'Prompt visitors to take action with a button-style link.',
  keywords: ['link'],
  textdomain: 'default',
  attributes: {
    textAlign: { type: 'string' },
    url: ofLink('href'),
    title: ofLink('title'),
    text: { type: 'string', source: 'html', selector: 'a', __experimentalRole: 'content' },
    linkTarget: ofLink('target'),
    rel: ofLink('rel'),
    placeholder: { type: 'string' },
    backgroundColor: { type: 'string' },
    textColor: { type: 'string' },
    gradient: { type: 'string' },
    // Percent of the row.
    width: { type: 'number' },
  },
  // The link is what has the look, so the save writes colours, spacing and border there.
  supports: {
    anchor: true,
    align: false,
    alignWide: false,
    color: {
      __experimentalSkipSerialization: true,
      gradients: true,
      __experimentalDefaultControls: { background: true, text: true },
    },
    typography: { ...allTypography, __experimentalDefaultControls: { fontSize: true } },
    reusable: false,
    shadow: true,
    spacing: {
      __experimentalSkipSerialization: true,
      padding: ['horizontal', 'vertical'],
      __experimentalDefaultControls: { padding: true },
    },
    __experimentalBorder: { ...allBorder, __experimentalSkipSerialization: true },
    __experimentalSelector: '.qz-block-button .qz-block-button__link',
  },
  styles: [
    { name: 'fill', label: 'Fill', isDefault: true },
    { name: 'outline', label: 'Outline' },
  ],
};
