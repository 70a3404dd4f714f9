import type { BlockViews } from '@/blocks';
import type { BottomSheetSettingsProps } from '@/panels';
import { AddressEdit } from '../address/edit/address';
import { AudioEdit } from '../audio/edit/audio';
import { ButtonEdit } from '../button/edit/button';
import { ButtonsEdit } from '../buttons/edit/buttons';
import { ColumnEdit } from '../column/edit/column';
import { ColumnsEdit } from '../columns/edit/columns';
import { ContactInfoEdit } from '../contact-info/edit/contact-info';
import { CoverEditView } from '../cover/edit/cover';
import { EmailEdit } from '../email/edit/email';
import { EmbedEdit } from '../embed/edit/embed';
import { FileEdit } from '../file/edit/file';
import { GalleryEdit } from '../gallery/edit/gallery';
import { GroupEdit } from '../group/edit/group';
import { HeadingEdit } from '../heading/edit/heading';
import { ImageEdit } from '../image/edit/image';
import { ImageLinkDestinationsScreen } from '../image/edit/image-link-destinations';
import { LatestPostsEdit } from '../latest-posts/edit/latest-posts';
import { LayoutGridEdit } from '../layout-grid/edit/layout-grid';
import { LayoutGridColumnEdit } from '../layout-grid-column/edit/layout-grid-column';
import { ListBlockEdit } from '../list/edit/list';
import { ListItemBlockEdit } from '../list-item/edit/list-item';
import { MediaTextEdit } from '../media-text/edit/media-text';
import { FreeformEdit, UnsupportedBlockEdit } from '../missing/edit/unsupported-block';
import { MoreEdit } from '../more/edit/more';
import { NextPageEdit } from '../nextpage/edit/next-page';
import { ParagraphEdit } from '../paragraph/edit/paragraph';
import { PhoneEdit } from '../phone/edit/phone';
import { PreformattedEdit } from '../preformatted/edit/preformatted';
import { PullquoteEdit } from '../pullquote/edit/pullquote';
import { QuoteEdit } from '../quote/edit/quote';
import { ReelcasterEdit } from '../reelcaster-video/edit/reelcaster-video';
import { ReusableBlockEdit } from '../reusable-block/edit/reusable-block';
import { SearchEdit } from '../search/edit/search';
import { SeparatorEdit } from '../separator/edit/separator';
import { ShortcodeEdit } from '../shortcode/edit/shortcode';
import { SocialLinkEdit } from '../social-link/edit/social-link';
import { SocialLinksEdit } from '../social-links/edit/social-links';
import { SpacerEdit } from '../spacer/edit/spacer';
import { StoryEdit } from '../story/edit/story';
import { TiledGalleryEdit } from '../tiled-gallery/edit/tiled-gallery';
import { VerseEdit } from '../verse/edit/verse';
import { VideoEdit } from '../video/edit/video';

export { followVideos } from '../reelcaster-video/edit/video-exchange';

/** The views of all block types, for `registerCoreBlocks`. */
export const blockViews: BlockViews = {
  'core/paragraph': ParagraphEdit,
  'core/heading': HeadingEdit,
  'core/list': ListBlockEdit,
  'core/list-item': ListItemBlockEdit,
  'core/quote': QuoteEdit,
  'core/group': GroupEdit,
  'core/columns': ColumnsEdit,
  'core/column': ColumnEdit,
  'core/buttons': ButtonsEdit,
  'core/button': ButtonEdit,
  'core/social-links': SocialLinksEdit,
  'core/social-link': SocialLinkEdit,
  'core/separator': SeparatorEdit,
  'core/spacer': SpacerEdit,
  'core/more': MoreEdit,
  'core/nextpage': NextPageEdit,
  'core/preformatted': PreformattedEdit,
  'core/verse': VerseEdit,
  'core/pullquote': PullquoteEdit,
  'core/shortcode': ShortcodeEdit,
  'core/image': ImageEdit,
  'core/gallery': GalleryEdit,
  'core/cover': CoverEditView,
  'core/media-text': MediaTextEdit,
  'core/audio': AudioEdit,
  'core/video': VideoEdit,
  'core/file': FileEdit,
  'core/embed': EmbedEdit,
  'core/block': ReusableBlockEdit,
  'core/latest-posts': LatestPostsEdit,
  'core/search': SearchEdit,
  'core/freeform': FreeformEdit,
  'core/missing': UnsupportedBlockEdit,
  'vantrel/contact-info': ContactInfoEdit,
  'vantrel/address': AddressEdit,
  'vantrel/email': EmailEdit,
  'vantrel/phone': PhoneEdit,
  'vantrel/story': StoryEdit,
  'reelcaster/video': ReelcasterEdit,
  'vantrel/layout-grid': LayoutGridEdit,
  'vantrel/layout-grid-column': LayoutGridColumnEdit,
  'vantrel/tiled-gallery': TiledGalleryEdit,
};

/** For the sheet with the settings. */
export const settingsScreens: BottomSheetSettingsProps['screens'] = {
  imageLinkDestinations: ImageLinkDestinationsScreen,
};
