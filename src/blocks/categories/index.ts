import type { BlockDefinition } from '@/content';
import { allTypography } from '../shared/all-typography';

const off = { type: 'boolean', default: false } as const;

export const categories: BlockDefinition = {
  name: 'core/categories',
  metadata: {
    apiVersion: 2,
    name: 'core/categories',
    title: 'Categories List',
    category: 'widgets',
    description: 'Display a list of all categories.',
    textdomain: 'default',
    attributes: {
      displayAsDropdown: off,
      showHierarchy: off,
      showPostCounts: off,
      showOnlyTopLevel: off,
      showEmpty: off,
    },
    supports: {
      align: true,
      anchor: true,
      html: false,
      spacing: { margin: true, padding: true },
      typography: { ...allTypography, __experimentalDefaultControls: { fontSize: true } },
    },
    example: {},
  },
  settings: { icon: 'category' },
};
