import type { BlockDefinition } from '@/content';
import { allTypography } from '../shared/all-typography';

export const archives: BlockDefinition = {
  name: 'core/archives',
  metadata: {
    apiVersion: 2,
    name: 'core/archives',
    title: 'Archives',
    category: 'widgets',
    description: 'Display a date archive of your posts.',
    textdomain: 'default',
    attributes: {
      displayAsDropdown: { type: 'boolean', default: false },
      showLabel: { type: 'boolean', default: true },
      showPostCounts: { type: 'boolean', default: false },
      // "yearly", "monthly", "weekly" or "daily".
      type: { type: 'string', default: 'monthly' },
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
  settings: { icon: 'archive' },
};
