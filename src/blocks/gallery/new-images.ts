import { type Attributes, type Block, createBlock } from '@/content';
import { isBlobURL } from '../shared/blob-urls';
import type { MediaItem, MediaRecord } from '../shared/media-record';
import { getHrefAndDestination } from './link-destinations';
import { pickRelevantMediaFiles } from './relevant-media';

/** Whether a picked file can go into a gallery; the site's record knows better than the host. */
export const isImage = ({ type, url }: MediaItem, record?: MediaRecord): boolean =>
  isBlobURL(url) || !!(record?.media_type ?? type)?.startsWith('image');

/**
 * The blocks for picked files that a gallery doesn't hold yet. Those without an id are told by
 * their address: two of them are not the same picture.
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
 * The attributes of an image that has just come into a gallery, once the site's record of it is
 * there. What the image says itself goes before what the gallery says.
 */
export function getNewImageAttributes(
  image: Attributes,
  record: MediaRecord,
  { sizeSlug, linkTo, linkTarget }: Attributes,
  preferredStyle?: string,
): Attributes {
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
