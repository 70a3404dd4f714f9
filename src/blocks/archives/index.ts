import type { AttributesOf, BlockDefinition, BlockMetadata } from '@/content';
import type { SupportAttributes } from '@/styles';
import { allTypography } from '../shared/declarations';

const metadata = {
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
} satisfies BlockMetadata;

export type ArchivesAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

export const archives: BlockDefinition<ArchivesAttributes> = {
  name: metadata.name,
  metadata,
  settings: { icon: 'archive' },
};
