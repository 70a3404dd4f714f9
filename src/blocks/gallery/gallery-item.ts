import { type Block, createBlock } from '@/content';
import { getHrefAndDestination } from './link-destinations';

/** A picture in a gallery that is not made of image blocks. */
export interface GalleryItem {
  readonly url?: string;
  /** The file in its full size. */
  readonly fullUrl?: string;
  /** The page that shows the picture alone. */
  readonly link?: string;
  readonly alt?: string;
  /** In the media library; a number as text. */
  readonly id?: string;
  readonly caption?: string;
}

/** The whole number that a text begins with. */
export function toInteger(text: string | number | undefined): number | undefined {
  const number = Number.parseInt(String(text), 10);
  return Number.isNaN(number) ? undefined : number;
}

/** The image block for a picture of such a gallery. */
export const getImageBlock = (image: GalleryItem, sizeSlug?: string, linkTo?: string): Block =>
  createBlock('core/image', {
    id: toInteger(image.id),
    url: image.url,
    alt: image.alt,
    caption: image.caption,
    sizeSlug,
    ...getHrefAndDestination({ ...image, source_url: image.fullUrl }, linkTo),
  });
