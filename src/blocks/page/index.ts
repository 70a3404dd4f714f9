import './views.css';
import { type BlockViews, coreBlocks, pluginBlocks } from '@/blocks';
import { registerBlockType, unregisterBlockType } from '@/content';
import { ArchivesEdit } from '../archives/page/archives';
import { CalendarEdit } from '../calendar/page/calendar';
import { CategoriesEdit } from '../categories/page/categories';
import { CodeEdit } from '../code/page/code';
import { GalleryPageEdit } from '../gallery/page/gallery';
import { HeadingPageEdit } from '../heading/page/heading';
import { HtmlEdit } from '../html/page/html';
import { LatestCommentsEdit } from '../latest-comments/page/latest-comments';
import { ListPageEdit } from '../list/page/list';
import { ListItemPageEdit } from '../list-item/page/list-item';
import { MediaTextPageEdit } from '../media-text/page/media-text';
import { PreformattedPageEdit } from '../preformatted/page/preformatted';
import { RssEdit } from '../rss/page/rss';
import { TableEdit } from '../table/page/table';
import { TagCloudEdit } from '../tag-cloud/page/tag-cloud';
import { TextColumnsEdit } from '../text-columns/page/text-columns';
import { TiledGalleryPageEdit } from '../tiled-gallery/page/tiled-gallery';
import { VersePageEdit } from '../verse/page/verse';

export { CodeEdit };

/**
 * The views of block types that only an editor in a web page can edit, or that look another way there. No
 * phone loads them.
 */
export const pageViews: BlockViews = {
  'core/heading': HeadingPageEdit,
  'core/preformatted': PreformattedPageEdit,
  'core/verse': VersePageEdit,
  'core/code': CodeEdit,
  'core/html': HtmlEdit,
  'core/list': ListPageEdit,
  'core/list-item': ListItemPageEdit,
  'core/gallery': GalleryPageEdit,
  'core/media-text': MediaTextPageEdit,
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
