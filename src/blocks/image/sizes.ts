import type { Attributes } from '@/content';
import { findSizeURL, type MediaRecord } from '../shared/media-record';

/** One of the sizes in which the site keeps its pictures. */
export interface ImageSize {
  readonly slug: string;
  readonly name: string;
}

/** The attributes of an image in another size; nothing to change when the site hasn't made that. */
export function getImageSizeAttributes(
  image: MediaRecord | undefined,
  sizeSlug: string | undefined,
): Attributes {
  const url = findSizeURL(image, sizeSlug);
  return url ? { url, width: undefined, height: undefined, sizeSlug } : {};
}

/** The sizes that the site has of any of the pictures, as options to choose from. */
export const getSizeOptions = (images: readonly MediaRecord[], sizes: readonly ImageSize[] = []) =>
  sizes
    .filter(({ slug }) => images.some((image) => findSizeURL(image, slug)))
    .map(({ slug, name }) => ({ value: slug, label: name }));
