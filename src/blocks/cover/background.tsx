/*
 * Draws what lies behind a cover's text. `isStyledBackground` divides pictures in two: fixed or
 * repeated ones become a div with a CSS background, others an img element. Each component returns
 * nothing when the cover's background is of another kind or has no address, so a caller can place
 * the picture and the film side by side.
 */
import { clsx } from 'clsx';
import type { Attributes } from '@/content';
import { mediaPosition } from '../shared/focal-point';
import { IMAGE_BACKGROUND_TYPE, VIDEO_BACKGROUND_TYPE } from './background-media';

interface BackgroundProps {
  readonly attributes: Attributes;
}

/** Fixed and repeated pictures are backgrounds in the style sheet's sense, others are images. */
export const isStyledBackground = ({ hasParallax, isRepeated }: Attributes): boolean =>
  hasParallax || isRepeated;

export const hasImage = ({ backgroundType, url }: Attributes): boolean =>
  backgroundType === IMAGE_BACKGROUND_TYPE && !!url;

/** Where a picture or film lies in the cover's box. */
function getObjectPosition(attributes: Attributes) {
  const { focalPoint } = attributes;
  // Undefined for fixed and repeated pictures, which are placed by `backgroundPosition` instead.
  // React leaves out attributes that are undefined, so without a focal point only
  // `data-object-fit` remains.
  const position =
    focalPoint && !isStyledBackground(attributes) ? mediaPosition(focalPoint) : undefined;
  return {
    style: { objectPosition: position },
    'data-object-fit': 'cover',
    'data-object-position': position,
  };
}

export const ImageBackground = ({ attributes }: BackgroundProps) => {
  const { id, alt, url, hasParallax, isRepeated, focalPoint } = attributes;
  // A cover that uses the featured image gets no picture from here, even if it has an address.
  if (!hasImage(attributes) || attributes.useFeaturedImage) return null;
  const className = clsx('qz-block-cover__image-background', !!id && `qz-image-${id}`);
  if (!isStyledBackground(attributes))
    return <img className={className} alt={alt} src={url} {...getObjectPosition(attributes)} />;
  // A div means nothing to a screen reader, hence the image role.
  return (
    <div
      role="img"
      className={clsx(className, hasParallax && 'has-parallax', isRepeated && 'is-repeated')}
      style={{
        backgroundPosition: mediaPosition(focalPoint),
        backgroundImage: `url(${url})`,
      }}
    />
  );
};

/** For covers that draw a fixed or repeated picture elsewhere. */
export const ImageElement = ({ attributes }: BackgroundProps) =>
  !isStyledBackground(attributes) && <ImageBackground attributes={attributes} />;

/**
 * Browsers commonly block films that start by themselves with sound, so `autoPlay` depends on
 * `muted`.
 */
export const VideoBackground = ({ attributes }: BackgroundProps) => {
  const { backgroundType, url } = attributes;
  if (backgroundType !== VIDEO_BACKGROUND_TYPE || !url) return null;
  return (
    <video
      className="qz-block-cover__video-background intrinsic-ignore"
      autoPlay
      muted
      loop
      playsInline
      src={url}
      {...getObjectPosition(attributes)}
    />
  );
};
