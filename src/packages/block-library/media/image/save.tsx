/*
 * Builds the markup that an image block saves: a figure with the picture, which may stand in a
 * link, and the caption. The border's classes and styles go to the picture itself, while the
 * figure only gets a class that tells of them.
 */
import { clsx } from 'clsx';
import type { CSSProperties } from 'react';
import { type Attributes, getBlockProps, type Save } from '@/content';
import { getBorderClassesAndStyles } from '@/packages/block-editor/supports';
import { Caption, captionClass } from '../caption';

interface LinkedImageProps {
  readonly attributes: Attributes;
  readonly className?: string;
  readonly style?: CSSProperties;
}

/**
 * An id of 7 gives "qz-image-7"; a missing id or 0 gives false, which clsx leaves out.
 */
export const getIdClass = ({ id }: Attributes): string | false => !!id && `qz-image-${id}`;

/** The picture, in its link when it has one. */
export const LinkedImage = ({ attributes, className, style }: LinkedImageProps) => {
  const { url, alt, width, height, title, href, linkClass, linkTarget, rel } = attributes;
  const image = (
    <img
      src={url}
      alt={alt}
      className={clsx(className, getIdClass(attributes))}
      style={style}
      width={width}
      height={height}
      title={title}
    />
  );
  // An empty address counts as no link.
  if (!href) return image;
  return (
    <a className={linkClass} href={href} target={linkTarget} rel={rel || undefined}>
      {image}
    </a>
  );
};

/**
 * Wide alignment, size "large" and a width of 300 give "alignwide size-large is-resized".
 */
export const getFigureClasses = ({ align, sizeSlug, width, height }: Attributes): string =>
  clsx(align && `align${align}`, sizeSlug && `size-${sizeSlug}`, (width || height) && 'is-resized');

export const save: Save = ({ attributes }) => {
  const border = getBorderClassesAndStyles(attributes);
  // A border may consist of inline styles alone, so both are looked at.
  const hasBorder = border.className || Object.keys(border.style).length > 0;
  const className = clsx(getFigureClasses(attributes), hasBorder && 'has-custom-border');
  return (
    <figure {...getBlockProps({ className })}>
      <LinkedImage attributes={attributes} {...border} />
      <Caption value={attributes.caption} className={captionClass} />
    </figure>
  );
};
