/*
 * Describes the separator block as plain data: its own attribute, the supports it asks for, its
 * styles and a sample. The colour support skips serialization, so the save function has to write
 * the colour classes and styles itself.
 */
import type { BlockMetadata } from '@/content';

/**
 * The annotation checks the fields but also widens the type, so the exact attribute names can't be
 * derived from this constant.
 */
export const metadata: BlockMetadata = {
  apiVersion: 2,
  name: 'core/separator',
  title: 'Separator',
  category: 'design',
  description: 'Create a break between ideas or sections with a horizontal separator.',
  keywords: ['horizontal-line', 'hr', 'divider'],
  textdomain: 'default',
  attributes: {
    // "css" for separators that the theme makes paler, until they get another colour.
    opacity: { type: 'string', default: 'alpha-channel' },
  },
  supports: {
    anchor: true,
    align: ['center', 'wide', 'full'],
    color: {
      enableContrastChecker: false,
      __experimentalSkipSerialization: true,
      gradients: true,
      background: true,
      text: false,
      __experimentalDefaultControls: { background: true },
    },
    spacing: { margin: ['top', 'bottom'] },
  },
  styles: [
    { name: 'default', label: 'Default', isDefault: true },
    { name: 'wide', label: 'Wide Line' },
    { name: 'dots', label: 'Dots' },
  ],
  example: {
    attributes: { style: { color: { background: '#065174' } }, className: 'is-style-wide' },
  },
};
