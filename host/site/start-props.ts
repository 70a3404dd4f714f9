import type { HostProps } from '@/startup';
import { posts, type SitePost } from './posts';

const palette = [
  { name: 'Ink', slug: 'ink', color: '#1d2b36' },
  { name: 'Sea', slug: 'sea', color: '#1f7f9b' },
  { name: 'Coral', slug: 'coral', color: '#d4584a' },
  { name: 'Sand', slug: 'sand', color: '#ecd9b0' },
  { name: 'Foam', slug: 'foam', color: '#f4f8f7' },
];

const gradients = [
  {
    name: 'Sea to sand',
    slug: 'sea-to-sand',
    gradient: 'linear-gradient(135deg,#1f7f9b 0%,#ecd9b0 100%)',
  },
];

const fontSizes = [
  { name: 'Small', slug: 'small', size: '14px' },
  { name: 'Medium', slug: 'medium', size: '20px' },
  { name: 'Large', slug: 'large', size: '32px' },
];

/** The site's theme, as a host hands it over. */
export const theme = {
  rawFeatures: JSON.stringify({
    color: { palette: { theme: palette }, gradients: { theme: gradients } },
    typography: { fontSizes: { theme: fontSizes } },
  }),
  rawStyles: JSON.stringify({
    elements: { link: { color: { text: 'var(--qz--preset--color--sea)' } } },
  }),
};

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
export const startPropsFor = (post: SitePost = posts[0]!, locale?: string): HostProps => ({
  initialData: post.content,
  initialTitle: post.title,
  postType: post.type,
  featuredImageId: post.featuredImageId,
  locale,
  capabilities,
  galleryWithImageBlocks: true,
  ...theme,
});
