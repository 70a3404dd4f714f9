/*
 * Declares the cover block as plain data: the attributes with their types and defaults, and the
 * features the editor offers for it. Nothing is computed here except what the shared declarations
 * bring in.
 */
import type { BlockMetadata } from '@/content';
import { allBorder } from '../shared/all-border';
import { allTypography } from '../shared/all-typography';
import { templateLock } from '../shared/template-lock';
import { IMAGE_BACKGROUND_TYPE } from './background-media';

/**
 * Names the picture and the film as direct children of the cover, so that a duotone filter leaves
 * alone the covers and images nested further inside. The class names have to match those in the
 * saved markup.
 */
export const duotoneSelector =
  '> .qz-block-cover__image-background, > .qz-block-cover__video-background';

/**
 * A default stands in for a value that a stored cover lacks, so changing one changes how existing
 * covers look. The alternative text is the one attribute with a source in the markup, an img
 * element. Plain background colours are off because the overlay attributes hold them.
 */
export const metadata: BlockMetadata = {
  apiVersion: 2,
  name: 'core/cover',
  title: 'Cover',
  category: 'media',
  description: 'Add an image or video with a text overlay.',
  textdomain: 'default',
  usesContext: ['postId', 'postType'],
  attributes: {
    url: { type: 'string' },
    useFeaturedImage: { type: 'boolean', default: false },
    id: { type: 'number' },
    alt: { type: 'string', source: 'attribute', selector: 'img', attribute: 'alt', default: '' },
    // The background stays while the page moves.
    hasParallax: { type: 'boolean', default: false },
    isRepeated: { type: 'boolean', default: false },
    // How much of the overlay covers the background, in percent.
    dimRatio: { type: 'number', default: 100 },
    overlayColor: { type: 'string' },
    customOverlayColor: { type: 'string' },
    backgroundType: { type: 'string', default: IMAGE_BACKGROUND_TYPE },
    focalPoint: { type: 'object' },
    minHeight: { type: 'number' },
    minHeightUnit: { type: 'string' },
    gradient: { type: 'string' },
    customGradient: { type: 'string' },
    contentPosition: { type: 'string' },
    // The text on a dark background is light.
    isDark: { type: 'boolean', default: true },
    allowedBlocks: { type: 'array' },
    templateLock,
    tagName: { type: 'string', default: 'div' },
  },
  supports: {
    anchor: true,
    align: true,
    html: false,
    spacing: {
      padding: true,
      margin: ['top', 'bottom'],
      blockGap: true,
      __experimentalDefaultControls: { padding: true, blockGap: true },
    },
    __experimentalBorder: allBorder,
    color: {
      __experimentalDuotone: duotoneSelector,
      text: true,
      background: false,
      __experimentalSkipSerialization: ['gradients'],
    },
    typography: { ...allTypography, __experimentalDefaultControls: { fontSize: true } },
    __experimentalLayout: { allowJustification: false },
  },
};
