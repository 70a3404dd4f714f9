import type { BlockDefinition } from '@/content';
import { _x } from '@/platform';
import { archives } from './archives';
import { audio } from './audio';
import { button } from './button';
import { buttons } from './buttons';
import { calendar } from './calendar';
import { categories } from './categories';
import { code } from './code';
import { column } from './column';
import { columns } from './columns';
import { cover } from './cover';
import { embed } from './embed';
import { file } from './file';
import { freeform } from './freeform';
import { gallery } from './gallery';
import { group } from './group';
import { heading } from './heading';
import { html } from './html';
import { image } from './image';
import { latestComments } from './latest-comments';
import { latestPosts } from './latest-posts';
import { list } from './list';
import { listItem } from './list-item';
import { mediaText } from './media-text';
import { createMissing } from './missing';
import { more } from './more';
import { nextpage } from './nextpage';
import { paragraph } from './paragraph';
import { preformatted } from './preformatted';
import { pullquote } from './pullquote';
import { quote } from './quote';
import { reusableBlock } from './reusable-block';
import { rss } from './rss';
import { search } from './search';
import { separator } from './separator';
import { shortcode } from './shortcode';
import { socialLink } from './social-link';
import { socialLinks } from './social-links';
import { spacer } from './spacer';
import { table } from './table';
import { tagCloud } from './tag-cloud';
import { textColumns } from './text-columns';
import { verse } from './verse';
import { video } from './video';

const definitions: readonly BlockDefinition[] = [
  paragraph,
  heading,
  list,
  listItem,
  quote,
  pullquote,
  preformatted,
  verse,
  code,
  table,
  textColumns,
  more,
  nextpage,
  shortcode,
  html,
  reusableBlock,
  freeform,
  createMissing(getTypeTitle),
  image,
  gallery,
  audio,
  video,
  file,
  cover,
  mediaText,
  group,
  columns,
  column,
  buttons,
  button,
  separator,
  spacer,
  embed,
  socialLinks,
  socialLink,
  search,
  latestPosts,
  archives,
  calendar,
  categories,
  tagCloud,
  latestComments,
  rss,
];

/**
 * Every block type of the core set by name. The phone can't edit all of them, but it shows their
 * titles and icons in the place of such a block.
 */
export const coreBlocks: Readonly<Record<string, BlockDefinition | undefined>> = Object.fromEntries(
  definitions.map((definition) => [definition.name, definition]),
);

/** The title of a block type; its name for a type outside the core set, which has no title here. */
export function getTypeTitle(name: string): string {
  const { title, textdomain } = coreBlocks[name]?.metadata ?? {};
  return title && textdomain ? _x(title, 'block title', textdomain) : name;
}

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

/**
 * How many more times the inserter marks a type as new, by the type's name. The host's own numbers
 * go first.
 */
export const NEW_BLOCK_TYPES: Readonly<Record<string, number>> = {};
