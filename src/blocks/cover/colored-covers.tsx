/*
 * Describes older saved forms of the cover, in which the outer element itself carries the
 * overlay's colour and often the picture too. `coloredForm` builds each form from what sets it
 * apart: its attributes, where the picture goes and how media is drawn. The shared helpers for
 * classes and style then write the outer element. The markup has to match what posts contain, so a
 * change to a helper affects every form that uses it.
 */
import { clsx } from 'clsx';
import type { ReactNode } from 'react';
import type { AttributeSchema, Attributes, BlockDeprecation, BlockSupports } from '@/content';
import { getGradientClass } from '@/styles';
import { type FocalPoint, mediaPosition, unroundedPosition } from '../shared/focal-point';
import { VIDEO_BACKGROUND_TYPE } from './background-type';
import {
  dimRatioToClass,
  getOverlayColorClass,
  getOverlayStyle,
  hasGradient,
  hasGradientOverMedia,
  hasImage,
  ImageElement,
  isStyledBackground,
  VideoBackground,
} from './layers';
import { getJoinedHeight, getPositionClasses, InnerContainer, metadata } from './saved-form';

interface Part {
  readonly attributes: Attributes;
}

/** The attributes of covers whose outer element has the overlay's colour. */
export const coloredAttributes: AttributeSchema = {
  url: { type: 'string' },
  id: { type: 'number' },
  hasParallax: { type: 'boolean', default: false },
  dimRatio: { type: 'number', default: 50 },
  overlayColor: { type: 'string' },
  customOverlayColor: { type: 'string' },
  backgroundType: { type: 'string', default: 'image' },
  focalPoint: { type: 'object' },
};

/**
 * A `dimRatio` of 0 gives neither dim class; any other value, even undefined, gives
 * 'has-background-dim'. The preset gradient's class goes on the outer element only without media,
 * because over media `GradientOverMedia` carries it on a span.
 */
export function getColoredClasses(attributes: Attributes, isGradient = false): string {
  const { url, dimRatio, hasParallax, isRepeated, gradient } = attributes;
  return clsx(
    dimRatio !== 0 && [dimRatioToClass(dimRatio), 'has-background-dim'],
    getOverlayColorClass(attributes),
    hasParallax && 'has-parallax',
    isRepeated && 'is-repeated',
    isGradient && 'has-background-gradient',
    !url && getGradientClass(gradient),
    getPositionClasses(attributes),
  );
}

interface Picture {
  /**
   * Whether the outer element may paint the picture as its background; false where an element
   * inside does so.
   */
  readonly hasPicture: boolean;
  readonly position?: string;
}

/**
 * The order of the spreads matters. With an address, any `background` from the overlay is taken
 * out, since that shorthand also covers the image and position set below it.
 */
export const getColoredStyle = (attributes: Attributes, { hasPicture, position }: Picture) => ({
  ...getOverlayStyle(attributes),
  ...(attributes.url && { background: undefined }),
  backgroundImage: hasPicture && attributes.url ? `url(${attributes.url})` : undefined,
  backgroundPosition: position,
  minHeight: getJoinedHeight(attributes),
});

/** The position of a picture that is the background of the outer element. */
export const getPosition = (
  { focalPoint, hasParallax }: Attributes,
  toPosition: (focalPoint: FocalPoint) => string,
): string | undefined => (focalPoint && !hasParallax ? toPosition(focalPoint) : undefined);

/**
 * A preset gradient shows through its class, a custom one through the inline style.
 */
const GradientOverMedia = ({ attributes }: Part) =>
  hasGradientOverMedia(attributes) && (
    <span
      aria-hidden="true"
      className={clsx('qz-block-cover__gradient-background', getGradientClass(attributes.gradient))}
      style={{ background: attributes.customGradient }}
    />
  );

interface PlainVideoProps extends Part {
  /**
   * Left undefined, it adds no attribute, which keeps the markup of forms without it unchanged.
   */
  readonly playsInline?: boolean;
  readonly objectPosition?: string;
}

export const PlainVideo = ({ attributes, playsInline, objectPosition }: PlainVideoProps) =>
  attributes.backgroundType === VIDEO_BACKGROUND_TYPE &&
  attributes.url && (
    <video
      className="qz-block-cover__video-background"
      autoPlay
      muted
      loop
      playsInline={playsInline}
      src={attributes.url}
      style={{ objectPosition }}
    />
  );

/** Gives a cover without a picture its colour in full: older ones say 50 % and showed it so. */
export const fillWithoutMedia = (attributes: Attributes): Attributes =>
  attributes.url ? attributes : { ...attributes, dimRatio: 100 };

interface ColoredForm {
  /**
   * Added to `coloredAttributes`; an entry of the same name replaces the one there.
   */
  readonly attributes: AttributeSchema;
  readonly supports?: BlockSupports;
  readonly isGradient?: (attributes: Attributes) => boolean;
  readonly getPicture: (attributes: Attributes) => Picture;
  readonly Media?: (props: Part) => ReactNode;
}

/**
 * The defaults suit most forms: wide alignment support, the usual gradient test and a plain film.
 * Every form migrates through `fillWithoutMedia`, so a cover without an address ends up with a
 * `dimRatio` of 100.
 */
const coloredForm = ({
  attributes,
  supports = { align: true },
  isGradient = hasGradient,
  getPicture,
  Media = PlainVideo,
}: ColoredForm): BlockDeprecation => ({
  attributes: { ...coloredAttributes, ...attributes },
  supports,
  save: ({ attributes }) => (
    <div
      className={getColoredClasses(attributes, isGradient(attributes)) || undefined}
      style={getColoredStyle(attributes, getPicture(attributes))}
    >
      <GradientOverMedia attributes={attributes} />
      <Media attributes={attributes} />
      <InnerContainer />
    </div>
  ),
  migrate: fillWithoutMedia,
});

/**
 * These schemas are borrowed from the current declaration. Changing one there also changes how the
 * older forms are read.
 */
const { alt, isRepeated, minHeight, minHeightUnit, gradient, customGradient, contentPosition } =
  metadata.attributes;

const placed = {
  isRepeated,
  minHeight,
  minHeightUnit,
  gradient,
  customGradient,
  contentPosition,
};

/**
 * Makes the two forms that know a minimum height but no unit, repeat or content position. They
 * differ only in how a focal point is written as a position, so the function for that is passed
 * in.
 */
const formWithoutUnit = (toPosition: (focalPoint: FocalPoint) => string): BlockDeprecation =>
  coloredForm({
    attributes: { minHeight, gradient, customGradient },
    // Here a custom gradient alone brings 'has-background-gradient'; a preset one doesn't.
    isGradient: ({ customGradient }) => !!customGradient,
    getPicture: (attributes) => ({
      hasPicture: hasImage(attributes),
      position: getPosition(attributes, toPosition),
    }),
  });

/**
 * The list runs from the form with the most attributes to those with the fewest. The given
 * supports apply to the first form only; the others fall back to alignment.
 */
export const coloredForms = (supports: BlockSupports): readonly BlockDeprecation[] => [
  coloredForm({
    attributes: { ...placed, alt },
    supports,
    // The outer element paints only fixed or repeated pictures. `ImageElement` below skips exactly
    // those, so a picture is never drawn twice.
    getPicture: (attributes) => ({
      hasPicture: hasImage(attributes) && isStyledBackground(attributes),
    }),
    Media: ({ attributes }) => (
      <>
        <ImageElement attributes={attributes} />
        <VideoBackground attributes={attributes} />
      </>
    ),
  }),
  coloredForm({
    attributes: placed,
    // Here the outer element paints every picture. The position is limited to pictures because a
    // film gets its own through `objectPosition`.
    getPicture: (attributes) => ({
      hasPicture: hasImage(attributes),
      position:
        attributes.backgroundType === 'image' ? getPosition(attributes, mediaPosition) : undefined,
    }),
    Media: ({ attributes }) => {
      const { focalPoint } = attributes;
      // Stays undefined without a focal point, and `mediaPosition` isn't called then.
      const objectPosition = focalPoint && mediaPosition(focalPoint);
      return <PlainVideo attributes={attributes} playsInline objectPosition={objectPosition} />;
    },
  }),
  formWithoutUnit(mediaPosition),
  formWithoutUnit(unroundedPosition),
];
