import type { BlockMetadata } from '@/content';
import { allBorder } from '../shared/all-border';
import { allTypography } from '../shared/all-typography';
import { templateLock } from '../shared/template-lock';

export const metadata: BlockMetadata = {
  apiVersion: 2,
  name: 'core/group',
  title: 'Group',
  category: 'design',
  description: 'Gather blocks in a layout container.',
  keywords: ['container', 'wrapper', 'row', 'section'],
  textdomain: 'default',
  attributes: {
    tagName: { type: 'string', default: 'div' },
    templateLock,
    allowedBlocks: { type: 'array' },
    // For the blocks inside, by the same paths as the editor's own.
    settings: { type: 'object' },
  },
  supports: {
    __experimentalOnEnter: true,
    __experimentalSettings: true,
    align: ['wide', 'full'],
    anchor: true,
    ariaLabel: true,
    html: false,
    color: {
      gradients: true,
      link: true,
      __experimentalDefaultControls: { background: true, text: true },
    },
    spacing: {
      margin: ['top', 'bottom'],
      padding: true,
      blockGap: true,
      __experimentalDefaultControls: { padding: true, blockGap: true },
    },
    dimensions: { minHeight: true },
    __experimentalBorder: allBorder,
    position: { sticky: true },
    typography: { ...allTypography, __experimentalDefaultControls: { fontSize: true } },
    __experimentalLayout: { allowSizingOnChildren: true },
  },
};
