import { clsx } from 'clsx';
import type { ReactNode } from 'react';
import type { Attributes, BlockDeprecation } from '@/content';
import { getGradientClass } from '@/styles';
import { coloredForms } from './colored-covers';
import {
  dimRatioToClass,
  getOverlayColorClass,
  getOverlayStyle,
  hasGradient,
  hasImage,
  ImageElement,
  isStyledBackground,
  Overlay,
  VideoBackground,
} from './layers';
import {
  duotoneSelector,
  getJoinedHeight,
  getMinHeight,
  getWrapperClasses,
  InnerContainer,
  metadata,
  save,
} from './saved-form';
import { titledForms } from './titled-covers';

interface Part {
  readonly attributes: Attributes;
}

const { useFeaturedImage, tagName, ...attributes } = metadata.attributes;
const supports = {
  anchor: true,
  align: true,
  html: false,
  spacing: { padding: true, __experimentalDefaultControls: { padding: true } },
  color: { __experimentalDuotone: duotoneSelector, text: false, background: false },
};

/** Makes a form of covers whose outer element has a fixed or repeated picture as its background. */
const ownBackgroundForm = (
  getHeight: typeof getJoinedHeight,
  OverlayElement: (props: Part) => ReactNode,
): BlockDeprecation => ({
  attributes,
  supports,
  save: ({ attributes }) => {
    const isOwn = hasImage(attributes) && isStyledBackground(attributes);
    const style = {
      backgroundImage: isOwn ? `url(${attributes.url})` : undefined,
      minHeight: getHeight(attributes),
    };
    return (
      <div className={getWrapperClasses(attributes) || undefined} style={style}>
        <OverlayElement attributes={attributes} />
        <ImageElement attributes={attributes} />
        <VideoBackground attributes={attributes} />
        <InnerContainer />
      </div>
    );
  },
});

const OverlayWithoutOwnClass = ({ attributes }: Part) => (
  <span
    aria-hidden="true"
    className={clsx(
      getOverlayColorClass(attributes),
      dimRatioToClass(attributes.dimRatio),
      'qz-block-cover__gradient-background has-background-dim',
      hasGradient(attributes) && 'has-background-gradient',
      getGradientClass(attributes.gradient),
    )}
    style={getOverlayStyle(attributes)}
  />
);

export const deprecated: readonly BlockDeprecation[] = [
  { attributes, supports, save },
  ownBackgroundForm(getMinHeight, Overlay),
  ownBackgroundForm(getJoinedHeight, Overlay),
  ownBackgroundForm(getJoinedHeight, OverlayWithoutOwnClass),
  ...coloredForms(supports),
  ...titledForms,
];
