import { pick } from 'es-toolkit';
import { type Block, createBlock } from '@/content';
import type { ImageAttributes } from '../image/saved-form';
import { isBlobURL } from '../shared/blob-urls';
import { findSizeURL, type MediaItem, type MediaRecord } from '../shared/picked-media';
import { getHrefAndDestination } from './link-destinations';
import type { GalleryAttributes } from './saved-form';

type PickedFile = Omit<MediaItem, 'caption'> & Omit<MediaRecord, 'caption'>;

/** What a gallery keeps of a file, with the address in the size that it shows. */
export function pickRelevantMediaFiles(image: PickedFile = {}, sizeSlug = 'large') {
  const fullUrl = findSizeURL(image, 'full');
  return {
    ...pick(image, ['alt', 'id', 'link']),
    url: findSizeURL(image, sizeSlug) || image.url || image.source_url,
    ...(fullUrl && { fullUrl }),
  };
}

/** The site's record tells the kind of a file more reliably than the host. */
export const isImage = ({ type, url }: MediaItem, record?: MediaRecord): boolean =>
  isBlobURL(url) || !!(record?.media_type ?? type)?.startsWith('image');

/**
 * Blocks for the picked files that the gallery doesn't hold yet. Files without an id are compared
 * by address, or the second one would count as the first.
 */
export const createPickedImages = (
  innerBlocks: readonly Block[],
  items: readonly MediaItem[],
): readonly Block[] =>
  items
    .filter(({ id, url }) =>
      innerBlocks.every(({ attributes }) =>
        id && attributes.id ? attributes.id !== id : attributes.url !== url,
      ),
    )
    .map(({ id, url, caption, alt }) => createBlock('core/image', { id, url, caption, alt }));

/**
 * What a new image takes over from the gallery and from the site's record of it. What the image
 * says itself goes first.
 */
export function getNewImageAttributes(
  image: Partial<ImageAttributes>,
  record: MediaRecord,
  { sizeSlug, linkTo, linkTarget }: Partial<GalleryAttributes>,
  preferredStyle?: string,
): Partial<ImageAttributes> {
  const hasOwnTarget = image.linkTarget || image.rel;
  const { caption, ...file } = record;
  return {
    ...pickRelevantMediaFiles(file, sizeSlug),
    ...getHrefAndDestination(record, linkTo, image.linkDestination),
    linkTarget: hasOwnTarget ? image.linkTarget : linkTarget && '_blank',
    rel: hasOwnTarget ? image.rel : undefined,
    className: image.className || (preferredStyle && `is-style-${preferredStyle}`),
    sizeSlug,
    caption: image.caption || caption?.raw,
    alt: image.alt || record.alt_text,
    id: image.id,
    align: undefined,
  };
}
