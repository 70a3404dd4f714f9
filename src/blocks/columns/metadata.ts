/*
 * Declares the columns block for the editor: its name and texts, its three attributes and the
 * design tools it supports. It holds data only; the border, typography and template lock parts
 * come from shared modules.
 */
import type { BlockMetadata } from '@/content';
import { allBorder } from '../shared/all-border';
import { allTypography } from '../shared/all-typography';
import { templateLock } from '../shared/template-lock';

/**
 * A block that says nothing about stacking counts as stacked on mobile, since `isStackedOnMobile`
 * defaults to true. The typography entry spreads the shared set first, so the default controls
 * named here win over any in it.
 */
export const metadata: BlockMetadata = {
  apiVersion: 2,
  name: 'core/columns',
  title: 'Columns',
  category: 'design',
  description: 'Display content in multiple columns, with blocks added to each column.',
  textdomain: 'default',
  attributes: {
    verticalAlignment: { type: 'string' },
    isStackedOnMobile: { type: 'boolean', default: true },
    templateLock,
  },
  supports: {
    anchor: true,
    align: ['wide', 'full'],
    html: false,
    color: {
      gradients: true,
      link: true,
      __experimentalDefaultControls: { background: true, text: true },
    },
    spacing: {
      blockGap: { __experimentalDefault: '2em', sides: ['horizontal', 'vertical'] },
      margin: ['top', 'bottom'],
      padding: true,
      __experimentalDefaultControls: { padding: true, blockGap: true },
    },
    __experimentalLayout: {
      allowSwitching: false,
      allowInheriting: false,
      allowEditing: false,
      default: { type: 'flex', flexWrap: 'nowrap' },
    },
    __experimentalBorder: allBorder,
    typography: { ...allTypography, __experimentalDefaultControls: { fontSize: true } },
  },
};
