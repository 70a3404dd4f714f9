import { clsx } from 'clsx';
import type { CSSProperties } from 'react';
import { type Attributes, getBlockProps, type Save } from '@/content';
import { getBorderClassesAndStyles } from '@/styles';
import { Caption, captionClass } from '../shared/caption';
import { ImageLink } from '../shared/image-link';

interface LinkedImageProps {
  readonly attributes: Attributes;
  readonly className?: string;
  readonly style?: CSSProperties;
}

export const getIdClass = ({ id }: Attributes): string | false => !!id && `qz-image-${id}`;

export const LinkedImage = ({ attributes, className, style }: LinkedImageProps) => (
  <ImageLink attributes={attributes}>
    <img
      src={attributes.url}
      alt={attributes.alt}
      className={clsx(className, getIdClass(attributes))}
      style={style}
      width={attributes.width}
      height={attributes.height}
      title={attributes.title}
    />
  </ImageLink>
);

export const getFigureClasses = ({ align, sizeSlug, width, height }: Attributes): string =>
  clsx(align && `align${align}`, sizeSlug && `size-${sizeSlug}`, (width || height) && 'is-resized');

export const save: Save = ({ attributes }) => {
  const border = getBorderClassesAndStyles(attributes);
  const hasBorder = border.className || Object.keys(border.style).length > 0;
  const className = clsx(getFigureClasses(attributes), hasBorder && 'has-custom-border');
  return (
    <figure {...getBlockProps({ className })}>
      <LinkedImage attributes={attributes} {...border} />
      <Caption value={attributes.caption} className={captionClass} />
    </figure>
  );
};
