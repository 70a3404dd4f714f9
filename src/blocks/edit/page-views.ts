import './page-views.css';
import { type BlockViews, coreBlocks, pluginBlocks } from '@/blocks';
import { registerBlockType, unregisterBlockType } from '@/content';
import { ArchivesEdit } from '../archives/edit/archives';
import { CalendarEdit } from '../calendar/edit/calendar';
import { CategoriesEdit } from '../categories/edit/categories';
import { CodeEdit } from '../code/edit/code';
import { HtmlEdit } from '../html/edit/html';
import { LatestCommentsEdit } from '../latest-comments/edit/latest-comments';
import { ListPageEdit } from '../list/edit/list-page';
import { ListItemPageEdit } from '../list-item/edit/list-item-page';
import { RssEdit } from '../rss/edit/rss';
import { TableEdit } from '../table/edit/table';
import { TagCloudEdit } from '../tag-cloud/edit/tag-cloud';
import { TextColumnsEdit } from '../text-columns/edit/text-columns';
import { TiledGalleryPageEdit } from '../tiled-gallery/edit/page-gallery';

export { CodeEdit };

/**
 * The views of block types that only an editor in a web page can edit, or that look another way there. No
 * phone loads them.
 */
export const pageViews: BlockViews = {
  'core/code': CodeEdit,
  'core/html': HtmlEdit,
  'core/list': ListPageEdit,
  'core/list-item': ListItemPageEdit,
  'core/table': TableEdit,
  'core/text-columns': TextColumnsEdit,
  'core/archives': ArchivesEdit,
  'core/calendar': CalendarEdit,
  'core/categories': CategoriesEdit,
  'core/tag-cloud': TagCloudEdit,
  'core/latest-comments': LatestCommentsEdit,
  'core/rss': RssEdit,
  'vantrel/tiled-gallery': TiledGalleryPageEdit,
};

/** Registers the types with these views, also in the place of a phone's. */
export function registerPageBlocks(): void {
  for (const [name, edit] of Object.entries(pageViews)) {
    const { metadata, settings } =
      coreBlocks[name] ?? pluginBlocks.find((type) => type.name === name)!;
    unregisterBlockType(name);
    registerBlockType(metadata, { ...settings, edit });
  }
}
