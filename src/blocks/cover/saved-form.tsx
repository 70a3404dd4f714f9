/*
 * Holds the declaration of the cover block and the markup it is stored as, which depend on each
 * other: the attributes declared here are what the save function turns into classes, styles and
 * elements. The type of the attributes is derived from the declaration, so the two can't drift
 * apart. The small helpers build the parts of the outer element, and the layers inside it come
 * from a neighbouring module.
 */
import { clsx } from 'clsx';
import {
  type Attributes,
  type AttributesOf,
  type BlockMetadata,
  getBlockProps,
  getInnerBlocksProps,
  type Save,
} from '@/content';
import type { SupportAttributes } from '@/styles';
import { getContainerTag } from '../shared/container-tag';
import { allBorder, allTypography, templateLock } from '../shared/declarations';
import { IMAGE_BACKGROUND_TYPE } from './background-type';
import {
  getPositionClassName,
  ImageBackground,
  isContentPositionCenter,
  Overlay,
  VideoBackground,
} from './layers';

/**
 * Direct children only, so that the filter doesn't reach covers or images among the inner blocks.
 * The class names are those the background layers write.
 */
export const duotoneSelector =
  '> .qz-block-cover__image-background, > .qz-block-cover__video-background';

/**
 * Checked with "satisfies" rather than annotated, which keeps the exact type of each attribute for
 * the type derived below. A default applies wherever a stored cover lacks the value, so changing
 * one alters existing covers.
 */
export const metadata = {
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
    // Whether the background stays in place while the page scrolls.
    hasParallax: { type: 'boolean', default: false },
    isRepeated: { type: 'boolean', default: false },
    // How opaque the overlay is, in percent.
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
    // Whether the text has to be light.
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
} satisfies BlockMetadata;

/**
 * Follows the declared attributes by itself: a new one is added to the metadata only. The
 * attributes that come from the block supports are joined to them.
 */
export type CoverAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

/**
 * "top left" gives "has-custom-content-position is-position-top-left". The middle, or no position,
 * gives an empty string. An unknown position gets the first class alone.
 */
export const getPositionClasses = ({ contentPosition }: Attributes): string =>
  clsx(
    !isContentPositionCenter(contentPosition) && 'has-custom-content-position',
    getPositionClassName(contentPosition),
  );

/**
 * The test against false is strict, so an undefined isDark adds no class.
 */
export const getWrapperClasses = (attributes: Attributes): string =>
  clsx(
    attributes.isDark === false && 'is-light',
    attributes.hasParallax && 'has-parallax',
    attributes.isRepeated && 'is-repeated',
    getPositionClasses(attributes),
  );

/** The minimum height with its unit. A bare number is written in pixels. */
export const getMinHeight = ({ minHeight, minHeightUnit }: Attributes) =>
  minHeight && minHeightUnit ? `${minHeight}${minHeightUnit}` : minHeight || undefined;

/**
 * The minimum height in an older form, which has the unit even where there is no height
 * ("undefinedpx") or one of 0 ("0px").
 */
export const getJoinedHeight = ({ minHeight, minHeightUnit }: Attributes) =>
  minHeightUnit ? `${minHeight}${minHeightUnit}` : minHeight || undefined;

export const InnerContainer = () => (
  <div {...getInnerBlocksProps({ className: 'qz-block-cover__inner-container' })} />
);

/**
 * The image and video layers return null unless the background type is theirs and there is an
 * address, so at most one of them is written. A featured image isn't written either. The overlay
 * is there even at a ratio of 0.
 */
export const save: Save<CoverAttributes> = ({ attributes }) => {
  const Tag = getContainerTag(attributes.tagName) as 'div';
  const className = getWrapperClasses(attributes);
  // 50 with the unit "vh" gives "50vh". A height of 0 or none gives undefined, and no minimum
  // height is written.
  const style = { minHeight: getMinHeight(attributes) };
  return (
    <Tag {...getBlockProps({ className, style })}>
      <Overlay attributes={attributes} />
      <ImageBackground attributes={attributes} />
      <VideoBackground attributes={attributes} />
      <InnerContainer />
    </Tag>
  );
};
