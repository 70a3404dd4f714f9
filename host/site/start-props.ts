import type { HostProps } from '@/startup';
import german from './german.json';
import { posts, type SitePost } from './posts';
import { theme } from './theme';

/** This host can do everything that the editor may ask of one. */
const capabilities = {
  canEnableUnsupportedBlockEditor: true,
  contactInfoBlock: true,
  facebookEmbed: true,
  instagramEmbed: true,
  isAudioBlockMediaUploadEnabled: true,
  layoutGridBlock: true,
  loomEmbed: true,
  mediaFilesCollectionBlock: true,
  mentions: true,
  reelcasterBlock: true,
  reusableBlock: true,
  shouldUseFastImage: true,
  smartframeEmbed: true,
  supportSection: true,
  tiledGalleryBlock: true,
  unsupportedBlockEditor: true,
  xposts: true,
};

/** What the host starts the editor with for a post of the site. */
export const startPropsFor = (post: SitePost = posts[0], locale?: string): HostProps => ({
  initialData: post.content,
  initialTitle: post.title,
  postType: post.type,
  featuredImageId: post.featuredImageId,
  locale,
  // The editor's own translations leave these to the application. In German, this one has them all.
  translations: locale === 'de' ? german : undefined,
  capabilities,
  galleryWithImageBlocks: true,
  ...theme,
});
