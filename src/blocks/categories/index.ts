/*
 * Declares the categories list block, with switches that all start off and supports for alignment,
 * spacing and typography. The attribute types are derived from the metadata, so a switch added
 * there shows up in CategoriesAttributes too.
 */
import type { AttributesOf, BlockDefinition, BlockMetadata } from '@/content';
import type { SupportAttributes } from '@/styles';
import { allTypography } from '../shared/declarations';

/**
 * Kept as a constant type, so 'boolean' stays a literal from which the attribute's type can be
 * derived.
 */
const off = { type: 'boolean', default: false } as const;

const metadata = {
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
} satisfies BlockMetadata;

export type CategoriesAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

export const categories: BlockDefinition<CategoriesAttributes> = {
  name: metadata.name,
  metadata,
  settings: { icon: 'category' },
};
