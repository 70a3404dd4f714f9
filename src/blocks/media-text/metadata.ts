import type { AttributeSchema, BlockMetadata } from '@/content';
import { allTypography } from '../shared/all-typography';

const content = { __experimentalRole: 'content' } as const;
const from = (selector: string, attribute: string): AttributeSchema => ({
  type: 'string',
  source: 'attribute',
  selector,
  attribute,
});

export const metadata: BlockMetadata = {
  apiVersion: 2,
  name: 'core/media-text',
  title: 'Media & Text',
  category: 'media',
  description: 'Set media and words side-by-side for a richer layout.',
  keywords: ['image', 'video'],
  textdomain: 'default',
  attributes: {
    align: { type: 'string', default: 'none' },
    mediaAlt: { ...from('figure img', 'alt'), default: '', ...content },
    // The side of the media column.
    mediaPosition: { type: 'string', default: 'left' },
    mediaId: { type: 'number', ...content },
    mediaUrl: { ...from('figure video,figure img', 'src'), ...content },
    mediaLink: { type: 'string' },
    linkDestination: { type: 'string' },
    linkTarget: from('figure a', 'target'),
    href: { ...from('figure a', 'href'), ...content },
    rel: from('figure a', 'rel'),
    linkClass: from('figure a', 'class'),
    mediaType: { type: 'string', ...content },
    // In percent of the block.
    mediaWidth: { type: 'number', default: 50 },
    mediaSizeSlug: { type: 'string' },
    isStackedOnMobile: { type: 'boolean', default: true },
    verticalAlignment: { type: 'string' },
    // The image fills its column, whatever that cuts off.
    imageFill: { type: 'boolean' },
    focalPoint: { type: 'object' },
    allowedBlocks: { type: 'array' },
  },
  supports: {
    anchor: true,
    align: ['wide', 'full'],
    html: false,
    color: {
      gradients: true,
      link: true,
      __experimentalDefaultControls: { background: true, text: true },
    },
    spacing: { margin: true, padding: true },
    typography: { ...allTypography, __experimentalDefaultControls: { fontSize: true } },
  },
};
