/*
 * Declares the name, texts and supports of the buttons block as plain data, with no attributes of
 * its own.
 */
import type { BlockMetadata } from '@/content';
import { allTypography } from '../shared/all-typography';

/**
 * The shared typography supports are spread first, so the default controls written after them win
 * over a key of that name in allTypography.
 */
export const metadata: BlockMetadata = {
  apiVersion: 2,
  name: 'core/buttons',
  title: 'Buttons',
  category: 'design',
  description: 'Prompt visitors to take action with a group of button-style links.',
  keywords: ['link'],
  textdomain: 'default',
  supports: {
    anchor: true,
    align: ['wide', 'full'],
    html: false,
    __experimentalExposeControlsToChildren: true,
    spacing: {
      blockGap: true,
      margin: ['top', 'bottom'],
      __experimentalDefaultControls: { blockGap: true },
    },
    typography: { ...allTypography, __experimentalDefaultControls: { fontSize: true } },
    __experimentalLayout: {
      allowSwitching: false,
      allowInheriting: false,
      default: { type: 'flex' },
    },
  },
};
