/*
 * Writes a cover as the markup that is stored in a post. The classes and the height go on the
 * outer element, and the overlay, the background and the container for the inner blocks follow
 * inside it, in that order.
 */
import { clsx } from 'clsx';
import { type Attributes, getBlockProps, getInnerBlocksProps, type Save } from '@/content';
import { getContainerTag } from '../group/save';
import { ImageBackground, VideoBackground } from './background';
import { getPositionClassName, isContentPositionCenter } from './content-position';
import { Overlay } from './overlay';

export const getPositionClasses = ({ contentPosition }: Attributes): string =>
  clsx(
    !isContentPositionCenter(contentPosition) && 'has-custom-content-position',
    getPositionClassName(contentPosition),
  );

/**
 * Only an explicit false gives "is-light"; a cover where isDark is undefined is treated like a
 * dark one.
 */
export const getWrapperClasses = (attributes: Attributes): string =>
  clsx(
    attributes.isDark === false && 'is-light',
    attributes.hasParallax && 'has-parallax',
    attributes.isRepeated && 'is-repeated',
    getPositionClasses(attributes),
  );

/** A bare number is written in pixels. */
export const getMinHeight = ({ minHeight, minHeightUnit }: Attributes) =>
  minHeight && minHeightUnit ? `${minHeight}${minHeightUnit}` : minHeight || undefined;

/**
 * In older posts a unit was written whatever the height: they say "0px", and "undefinedpx" where
 * there is none.
 */
export const getJoinedHeight = ({ minHeight, minHeightUnit }: Attributes) =>
  minHeightUnit ? `${minHeight}${minHeightUnit}` : minHeight || undefined;

/**
 * Its class name is part of stored posts, so renaming it changes the markup of every cover saved
 * afterwards.
 */
export const InnerContainer = () => (
  <div {...getInnerBlocksProps({ className: 'qz-block-cover__inner-container' })} />
);

export const save: Save = ({ attributes }) => {
  // The cast only quiets the type checker, which can't check props against a tag chosen at run
  // time.
  const Tag = getContainerTag(attributes.tagName) as 'div';
  const className = getWrapperClasses(attributes);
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
