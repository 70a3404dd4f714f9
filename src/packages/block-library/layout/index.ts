/*
 * Gathers the definitions of the layout blocks, and of others such as search and the feeds, into
 * one record by block name. The full set of core blocks spreads this record last, so a name that
 * also stood in the text or media record would take its definition from here.
 */
import type { BlockDefinition } from '@/content';
import { archives } from './archives';
import { button } from './button';
import { buttons } from './buttons';
import { calendar } from './calendar';
import { categories } from './categories';
import { column } from './column';
import { columns } from './columns';
import { embed } from './embed';
import { group } from './group';
import { latestComments } from './latest-comments';
import { latestPosts } from './latest-posts';
import { rss } from './rss';
import { search } from './search';
import { separator } from './separator';
import { socialLinks } from './social-links';
import { socialLink } from './social-links/social-link';
import { spacer } from './spacer';
import { tagCloud } from './tag-cloud';

/**
 * The six entries from core/archives on, core/latest-posts not among them, are absent from
 * editableBlockNames.
 */
export const layoutBlocks: Readonly<Record<string, BlockDefinition>> = {
  'core/group': group,
  'core/columns': columns,
  'core/column': column,
  'core/buttons': buttons,
  'core/button': button,
  'core/separator': separator,
  'core/spacer': spacer,
  'core/embed': embed,
  'core/social-links': socialLinks,
  'core/social-link': socialLink,
  'core/search': search,
  'core/latest-posts': latestPosts,
  'core/archives': archives,
  'core/calendar': calendar,
  'core/categories': categories,
  'core/tag-cloud': tagCloud,
  'core/latest-comments': latestComments,
  'core/rss': rss,
};
