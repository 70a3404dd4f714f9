/*
 * Builds the saved markup of a block that sets media beside content. `saveForm` takes the points
 * in which forms of the markup differ and returns a save function; that one derives the classes,
 * the column widths and the figure's style from the attributes and hands the media its share.
 * `save` is the form that fills with `imageFillStyles` and puts right-hand media second.
 */
import { clsx } from 'clsx';
import type { CSSProperties } from 'react';
import { type Attributes, getBlockProps, getInnerBlocksProps, type Save } from '@/content';
import { ImageLink } from '../shared/image-link';
import { imageFillStyles } from './image-fill';

export const DEFAULT_MEDIA_SIZE_SLUG = 'full';

interface MediaProps {
  readonly attributes: Attributes;
  readonly imageClass?: string;
  readonly figureStyle?: CSSProperties;
}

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
 * A video, or an image without an id, gets no class at all. Image 7 without a size slug gets
 * `qz-image-7 size-full`.
 */
const getSizedImageClass = ({ mediaId, mediaType, mediaSizeSlug }: Attributes) =>
  mediaId && mediaType === 'image'
    ? `qz-image-${mediaId} size-${mediaSizeSlug || DEFAULT_MEDIA_SIZE_SLUG}`
    : undefined;

export const getLayoutClasses = (attributes: Attributes): string => {
  const { isStackedOnMobile, verticalAlignment, imageFill } = attributes;
  return clsx(
    attributes.mediaPosition === 'right' && 'has-media-on-the-right',
    isStackedOnMobile && 'is-stacked-on-mobile',
    verticalAlignment && `is-vertically-aligned-${verticalAlignment}`,
    imageFill && 'is-image-fill',
  );
};

/** Only columns of different widths are written. */
export function getGridColumns({ mediaWidth, mediaPosition }: Attributes): string | undefined {
  // A width of 30 gives `30% auto`, or `auto 30%` with the media on the right; 50 leaves the style
  // property undefined.
  if (mediaWidth === 50) return undefined;
  return mediaPosition === 'right' ? `auto ${mediaWidth}%` : `${mediaWidth}% auto`;
}

interface Form {
  readonly getFillStyle: typeof imageFillStyles;
  /** Whether the media comes second where it is on the right. */
  readonly followsPosition: boolean;
}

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
    // Without `followsPosition` the media stays first in the markup even on the right, and just
    // the class and the column order tell its side.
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
