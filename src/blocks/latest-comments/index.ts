/*
 * Declares the block that lists recent comments: its attributes with their defaults, and what it
 * supports. The attributes' type is derived from the metadata, so a change there reaches the code
 * that edits the block.
 */
import type { AttributesOf, BlockDefinition, BlockMetadata } from '@/content';
import type { SupportAttributes } from '@/styles';
import { allTypography } from '../shared/declarations';

const metadata = {
  apiVersion: 2,
  name: 'core/latest-comments',
  title: 'Latest Comments',
  category: 'widgets',
  description: 'Display a list of your most recent comments.',
  keywords: ['recent comments'],
  textdomain: 'default',
  attributes: {
    commentsToShow: { type: 'number', default: 5, minimum: 1, maximum: 100 },
    displayAvatar: { type: 'boolean', default: true },
    displayDate: { type: 'boolean', default: true },
    displayExcerpt: { type: 'boolean', default: true },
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

export type LatestCommentsAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

/**
 * There is no save here, only an icon: the settings hold no markup of the list, and the canvas
 * asks the site for it.
 */
export const latestComments: BlockDefinition<LatestCommentsAttributes> = {
  name: metadata.name,
  metadata,
  settings: { icon: 'comment' },
};
