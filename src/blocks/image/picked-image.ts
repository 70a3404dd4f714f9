import { hasQueryArg } from '@/platform';
import {
  findSizeURL,
  isSameFile,
  type MediaItem,
  type MediaRecord,
  readCaption,
} from '../shared/picked-media';
import { getLinkDestination, LINK_DESTINATION_ATTACHMENT, LINK_DESTINATION_MEDIA } from './links';
import type { ImageAttributes } from './saved-form';

/** The attributes that change when a picture is picked for an image. */
export function getPickedImageAttributes(
  media: MediaItem,
  current: Partial<ImageAttributes>,
  defaultSizeSlug: string | undefined,
): Partial<ImageAttributes> {
  const { id, url, caption, alt = '', link } = media;
  const hrefs: Readonly<Record<string, string | undefined>> = {
    [LINK_DESTINATION_MEDIA]: url,
    [LINK_DESTINATION_ATTACHMENT]: link,
  };
  return {
    id,
    caption: readCaption(caption),
    alt,
    // The picture that is already there keeps its size.
    ...(isSameFile(media, current)
      ? { url: current.url }
      : { url, width: undefined, height: undefined, sizeSlug: defaultSizeSlug }),
    href: hrefs[current.linkDestination ?? ''],
  };
}

/**
 * The attributes that change when a picture has been edited, such as cropped. What is said of it is
 * still right, and its link stays, unless that leads to the file itself.
 */
export function getEditedImageAttributes(
  { id, url }: MediaItem,
  { href, linkDestination, url: formerUrl }: Partial<ImageAttributes>,
): Partial<ImageAttributes> {
  const destination = linkDestination ?? getLinkDestination(href, { url: formerUrl });
  return {
    id,
    url,
    width: undefined,
    height: undefined,
    ...(destination === LINK_DESTINATION_MEDIA && { href: url }),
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
 * size that the block is meant to have. Its page is known only now.
 */
export function getDescribedImageAttributes(
  image: MediaRecord,
  { url = '', sizeSlug, linkDestination }: Partial<ImageAttributes>,
): Partial<ImageAttributes> {
  // The site's own service may have made it smaller already.
  const isSized = !sizeSlug || hasQueryArg(url, 'w');
  return {
    ...(!isSized && { url: findSizeURL(image, sizeSlug) ?? image.source_url ?? url }),
    ...(linkDestination === LINK_DESTINATION_ATTACHMENT && image.link && { href: image.link }),
  };
}

/** The sizes to choose from: those that the site has of at least one of the pictures. */
export const getSizeOptions = (images: readonly MediaRecord[], sizes: readonly ImageSize[] = []) =>
  sizes
    .filter(({ slug }) => images.some((image) => findSizeURL(image, slug)))
    .map(({ slug, name }) => ({ value: slug, label: name }));
