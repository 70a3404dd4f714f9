/*
 * Declares the attributes of the media and text block and writes the HTML that some of them are
 * read back from. The two halves depend on each other: the selectors in `metadata` look for a
 * `figure` with an `img` or `video`, which is what `Media` renders, so a change to one side needs
 * the same change on the other. `saveForm` joins the pieces into a save function, and `save` is
 * that function with the media following its position.
 */
import { clsx } from 'clsx';
import type { CSSProperties } from 'react';
import {
  type Attributes,
  type AttributesOf,
  type BlockMetadata,
  getBlockProps,
  getInnerBlocksProps,
  type Save,
} from '@/content';
import type { SupportAttributes } from '@/styles';
import { allTypography } from '../shared/declarations';
import { ImageLink } from '../shared/figure';
import { imageFillStyles } from './media';

const content = { __experimentalRole: 'content' } as const;
/**
 * `as const` keeps `'string'` and `'attribute'` as literal types instead of widening them to
 * `string`, so types can be derived from the metadata.
 */
const from = (selector: string, attribute: string) =>
  ({
    type: 'string',
    source: 'attribute',
    selector,
    attribute,
  }) as const;

/**
 * Attributes with a `source` are read from the saved HTML; the others, such as `mediaType`, live
 * in the block's comment. `mediaUrl` needs both selectors because its address sits on a `video` or
 * an `img`. The default width of 50 is also the value for which `getGridColumns` writes nothing,
 * so the two must change together. Since defaults aren't stored, another default would alter posts
 * that rely on this one.
 */
export const metadata = {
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
    // The side of the picture or film: "left" or "right".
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
    // The width of the media's column, in percent of the block.
    mediaWidth: { type: 'number', default: 50 },
    mediaSizeSlug: { type: 'string' },
    isStackedOnMobile: { type: 'boolean', default: true },
    verticalAlignment: { type: 'string' },
    // Whether the image fills its column, even if some of it is cut off.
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
} satisfies BlockMetadata;

/**
 * Derived from the metadata, so an attribute added there appears here without a second
 * declaration.
 */
export type MediaTextAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

export const DEFAULT_MEDIA_SIZE_SLUG = 'full';

interface MediaProps {
  readonly attributes: Attributes;
  readonly imageClass?: string;
  readonly figureStyle?: CSSProperties;
}

/**
 * The figure is rendered even when `mediaType` is neither `image` nor `video`; it is then empty.
 */
export const Media = ({ attributes, imageClass, figureStyle }: MediaProps) => {
  const { mediaAlt, mediaType, mediaUrl } = attributes;
  return (
    <figure className="qz-block-media-text__media" style={figureStyle}>
      {mediaType === 'image' && (
        <ImageLink attributes={attributes}>
          <img src={mediaUrl} alt={mediaAlt} className={imageClass} />
        </ImageLink>
      )}
      {/* biome-ignore lint/a11y/useMediaCaption: a post has no tracks for it */}
      {mediaType === 'video' && <video controls src={mediaUrl} />}
    </figure>
  );
};

export const Content = () => (
  <div {...getInnerBlocksProps({ className: 'qz-block-media-text__content' })} />
);

/**
 * The id has to be truthy, so 0 gives no class, as a missing one does. Image 12 with the slug
 * `large` gets `qz-image-12 size-large`.
 */
const getSizedImageClass = ({ mediaId, mediaType, mediaSizeSlug }: Attributes) =>
  mediaId && mediaType === 'image'
    ? `qz-image-${mediaId} size-${mediaSizeSlug || DEFAULT_MEDIA_SIZE_SLUG}`
    : undefined;

export const getLayoutClasses = (attributes: Attributes): string => {
  const { isStackedOnMobile, verticalAlignment, imageFill } = attributes;
  // `clsx` skips falsy entries. Media on the right, stacked and aligned to `center` gives
  // `has-media-on-the-right is-stacked-on-mobile is-vertically-aligned-center`.
  return clsx(
    attributes.mediaPosition === 'right' && 'has-media-on-the-right',
    isStackedOnMobile && 'is-stacked-on-mobile',
    verticalAlignment && `is-vertically-aligned-${verticalAlignment}`,
    imageFill && 'is-image-fill',
  );
};

/**
 * The widths of the columns as CSS; nothing for two equal ones, which is what the site's style
 * sheet has.
 */
export function getGridColumns({ mediaWidth, mediaPosition }: Attributes): string | undefined {
  if (mediaWidth === 50) return undefined;
  // The percentage belongs to the media and `auto` to the text, so the order flips with the side:
  // 40 on the right gives `auto 40%`.
  return mediaPosition === 'right' ? `auto ${mediaWidth}%` : `${mediaWidth}% auto`;
}

interface Form {
  readonly getFillStyle: typeof imageFillStyles;
  /** Whether the picture or film comes second in the HTML when it stands on the right. */
  readonly followsPosition: boolean;
}

/**
 * Called in two steps: first with the form, once, then with the attributes of each block that is
 * saved.
 */
export const saveForm =
  ({ getFillStyle, followsPosition }: Form): Save =>
  ({ attributes }) => {
    const { mediaPosition, imageFill, mediaUrl, focalPoint } = attributes;
    const className = getLayoutClasses(attributes);
    const style = { gridTemplateColumns: getGridColumns(attributes) };
    const media = (
      <Media
        attributes={attributes}
        imageClass={getSizedImageClass(attributes)}
        figureStyle={imageFill ? getFillStyle(mediaUrl, focalPoint) : undefined}
      />
    );
    // Exactly one of the two slots around `Content` renders the media, whichever way this falls.
    const isLast = followsPosition && mediaPosition === 'right';
    return (
      <div {...getBlockProps({ className, style })}>
        {!isLast && media}
        <Content />
        {isLast && media}
      </div>
    );
  };

export const save = saveForm({ getFillStyle: imageFillStyles, followsPosition: true });
