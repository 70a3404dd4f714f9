import { hasQueryArg } from '@/platform';
import { findSizeURL, type MediaItem, type MediaRecord, readCaption } from '../shared/picked-media';
import { LINK_DESTINATION_ATTACHMENT, LINK_DESTINATION_MEDIA } from './links';
import type { ImageAttributes } from './saved-form';

/** The attributes that change when a picture is picked for an image, or comes back edited. */
export function getPickedImageAttributes(
  { id, url, caption, alt, link }: MediaItem,
  current: Partial<ImageAttributes>,
  defaultSizeSlug: string | undefined,
): Partial<ImageAttributes> {
  const isSame = id === current.id;
  const hrefs: Readonly<Record<string, string | undefined>> = {
    [LINK_DESTINATION_MEDIA]: url,
    [LINK_DESTINATION_ATTACHMENT]: link,
  };
  return {
    id,
    caption: readCaption(caption),
    alt,
    // The picture that is already there keeps its size.
    ...(isSame
      ? { url: current.url }
      : { url, width: undefined, height: undefined, sizeSlug: defaultSizeSlug }),
    href: hrefs[current.linkDestination ?? ''],
  };
}

/** One of the sizes in which the site keeps its pictures. */
export interface ImageSize {
  readonly slug: string;
  readonly name: string;
}

/**
 * What changes when another size is chosen. Nothing does when the site has no file of that size.
 */
export function getImageSizeAttributes(
  image: MediaRecord | undefined,
  sizeSlug: string | undefined,
): Partial<ImageAttributes> {
  const url = findSizeURL(image, sizeSlug);
  return url ? { url, width: undefined, height: undefined, sizeSlug } : {};
}

/**
 * What changes when the site has told of a new picture: it comes in full size, and is shown in the
 * size that the block is meant to have.
 */
export function getSizedImageAttributes(
  image: MediaRecord,
  { url = '', sizeSlug }: Partial<ImageAttributes>,
): Partial<ImageAttributes> {
  // The site's own service has made it smaller already.
  if (!sizeSlug || hasQueryArg(url, 'w')) return {};
  return { url: findSizeURL(image, sizeSlug) ?? image.source_url ?? url };
}

/** The sizes to choose from: those that the site has of at least one of the pictures. */
export const getSizeOptions = (images: readonly MediaRecord[], sizes: readonly ImageSize[] = []) =>
  sizes
    .filter(({ slug }) => images.some((image) => findSizeURL(image, slug)))
    .map(({ slug, name }) => ({ value: slug, label: name }));
