import type { BlockDefinition } from '@/content';
import { layoutBlocks } from './layout';
import { mediaBlocks } from './media';
import { textBlocks } from './text';

/**
 * Every block type of the core set by name, also those that the phone can't edit: their titles and
 * icons are shown in the place of such a block.
 */
export const coreBlocks: Readonly<Record<string, BlockDefinition | undefined>> = {
  ...textBlocks,
  ...mediaBlocks,
  ...layoutBlocks,
};

/** The types that the phone edits. The inserter lists them in this order. */
export const editableBlockNames: readonly string[] = [
  'core/paragraph',
  'core/heading',
  'core/missing',
  'core/more',
  'core/image',
  'core/video',
  'core/nextpage',
  'core/separator',
  'core/list',
  'core/list-item',
  'core/quote',
  'core/media-text',
  'core/preformatted',
  'core/gallery',
  'core/columns',
  'core/column',
  'core/group',
  'core/freeform',
  'core/button',
  'core/spacer',
  'core/shortcode',
  'core/buttons',
  'core/latest-posts',
  'core/verse',
  'core/cover',
  'core/social-link',
  'core/social-links',
  'core/pullquote',
  'core/file',
  'core/audio',
  'core/block',
  'core/search',
  'core/embed',
];

/** How often the inserter is still to mark a type as new, by name. The host's own counts go first. */
export const NEW_BLOCK_TYPES: Readonly<Record<string, number>> = {};
