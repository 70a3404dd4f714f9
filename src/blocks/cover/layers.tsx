import { clsx } from 'clsx';
import type { Attributes } from '@/content';
import { getColorClassName, getGradientClass } from '@/styles';
import { mediaPosition } from '../shared/focal-point';
import { IMAGE_BACKGROUND_TYPE, VIDEO_BACKGROUND_TYPE } from './background-type';

interface BackgroundProps {
  readonly attributes: Attributes;
}

/**
 * Whether the picture is written as a CSS background, as a fixed or repeated one is, and not as an
 * `img` element.
 */
export const isStyledBackground = ({ hasParallax, isRepeated }: Attributes): boolean =>
  hasParallax || isRepeated;

export const hasImage = ({ backgroundType, url }: Attributes): boolean =>
  backgroundType === IMAGE_BACKGROUND_TYPE && !!url;

/** Where a picture or film lies in the cover's box. */
function getObjectPosition(attributes: Attributes) {
  const { focalPoint } = attributes;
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
  if (!hasImage(attributes) || attributes.useFeaturedImage) return null;
  const className = clsx('qz-block-cover__image-background', !!id && `qz-image-${id}`);
  if (!isStyledBackground(attributes))
    return <img className={className} alt={alt} src={url} {...getObjectPosition(attributes)} />;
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

/**
 * The picture as an `img` element, for covers that write a fixed or repeated one somewhere else.
 */
export const ImageElement = ({ attributes }: BackgroundProps) =>
  !isStyledBackground(attributes) && <ImageBackground attributes={attributes} />;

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

const toTens = (ratio: number) => Math.round(ratio / 10) * 10;

/**
 * The class for the strength of an overlay. The site's style sheet has 50 % where there is no
 * class.
 */
export const dimRatioToClass = (ratio: number): string | undefined =>
  ratio === 50 ? undefined : `has-background-dim-${toTens(ratio)}`;

export const hasGradient = ({ gradient, customGradient }: Attributes): boolean =>
  !!(gradient || customGradient);

/** Whether a gradient lies over a picture or film that can be seen through it. */
export const hasGradientOverMedia = (attributes: Attributes): boolean =>
  !!attributes.url && hasGradient(attributes) && attributes.dimRatio !== 0;

export const getOverlayColorClass = ({ overlayColor }: Attributes): string | undefined =>
  getColorClassName('background-color', overlayColor);

export const getOverlayStyle = (attributes: Attributes) => ({
  backgroundColor: getOverlayColorClass(attributes) ? undefined : attributes.customOverlayColor,
  background: attributes.customGradient || undefined,
});

/** The colour or gradient between the background and the inner blocks. */
export const Overlay = ({ attributes }: { readonly attributes: Attributes }) => {
  const { dimRatio, gradient } = attributes;
  return (
    <span
      aria-hidden="true"
      className={clsx(
        'qz-block-cover__background',
        getOverlayColorClass(attributes),
        dimRatioToClass(dimRatio),
        'has-background-dim',
        hasGradientOverMedia(attributes) && 'qz-block-cover__gradient-background',
        hasGradient(attributes) && 'has-background-gradient',
        getGradientClass(gradient),
      )}
      style={getOverlayStyle(attributes)}
    />
  );
};

const positions = new Set(
  ['top', 'center', 'bottom'].flatMap((row) =>
    ['left', 'center', 'right'].map((column) => `${row} ${column}`),
  ),
);

export const isContentPositionCenter = (position?: string): boolean =>
  !position || position === 'center center' || position === 'center';

/** The class for the place of the inner blocks; none for the middle, nor for an unknown place. */
export function getPositionClassName(position?: string): string | undefined {
  if (!position || isContentPositionCenter(position)) return '';
  return positions.has(position) ? `is-position-${position.replace(' ', '-')}` : undefined;
}
