import { clsx } from 'clsx';
import type { CSSProperties } from 'react';
import {
  type Attributes,
  type AttributesOf,
  type BlockMetadata,
  getBlockProps,
  type Save,
} from '@/content';
import { getBorderClassesAndStyles, type SupportAttributes } from '@/styles';
import { Caption, captionClass, ImageLink } from '../shared/figure';

const content = { __experimentalRole: 'content' } as const;
const fromImage = (attribute: string) =>
  ({
    type: 'string',
    source: 'attribute',
    selector: 'img',
    attribute,
  }) as const;

const fromLink = (attribute: string) =>
  ({
    ...fromImage(attribute),
    selector: 'figure > a',
  }) as const;

const border = { color: true, radius: true, width: true } as const;

export const metadata = {
  apiVersion: 2,
  name: 'core/image',
  title: 'Image',
  category: 'media',
  usesContext: ['allowResize', 'imageCrop', 'fixedHeight'],
  description: 'Insert an image to make a visual statement.',
  keywords: ['img', 'photo', 'picture'],
  textdomain: 'default',
  attributes: {
    align: { type: 'string' },
    url: { ...fromImage('src'), ...content },
    alt: { ...fromImage('alt'), default: '', ...content },
    caption: { type: 'string', source: 'html', selector: 'figcaption', ...content },
    title: { ...fromImage('title'), ...content },
    href: { ...fromLink('href'), ...content },
    rel: fromLink('rel'),
    linkClass: fromLink('class'),
    // The number in the site's media library. While the host uploads the picture, it is the host's
    // own number.
    id: { type: 'number', ...content },
    // The size in pixels. The phone never sets it, and clears it when another picture or size is
    // chosen.
    width: { type: 'number' },
    height: { type: 'number' },
    sizeSlug: { type: 'string' },
    linkDestination: { type: 'string' },
    linkTarget: fromLink('target'),
  },
  supports: {
    anchor: true,
    color: { text: false, background: false },
    filter: { duotone: true },
    __experimentalBorder: {
      ...border,
      // The border is the picture's, not that of the element around it.
      __experimentalSkipSerialization: true,
      __experimentalDefaultControls: border,
    },
  },
  selectors: {
    border:
      '.qz-block-image img, .qz-block-image .qz-block-image__crop-area, .qz-block-image .components-placeholder',
    filter: { duotone: '.qz-block-image img, .qz-block-image .components-placeholder' },
  },
  styles: [
    { name: 'default', label: 'Default', isDefault: true },
    { name: 'rounded', label: 'Rounded' },
  ],
} satisfies BlockMetadata;

export type ImageAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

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

export const save: Save<ImageAttributes> = ({ attributes }) => {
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
