import type { Attributes, KeptFiles } from '@/content';
import { findSizeURL, type MediaItem } from '../shared/media-record';
import { type GalleryItem, toInteger } from './gallery-item';

/**
 * The attributes of a gallery that keeps its pictures itself, when they become others. Its list of
 * ids always follows them, and it has no more columns than pictures.
 */
export const getImagesChange = (
  images: readonly GalleryItem[],
  { columns }: Attributes,
): Attributes => ({
  images,
  ids: images.map(({ id }) => toInteger(id) ?? null),
  columns: columns ? Math.min(columns, images.length) || undefined : columns,
});

/** The pictures of such a gallery; those that are blocks look after themselves. */
export const ownImages: KeptFiles = {
  hasTextIds: true,
  list: ({ images }) => images,
  replace(file, { id, url }, attributes) {
    const images: readonly GalleryItem[] = attributes.images;
    const uploaded = { url, id: id === undefined ? id : String(id) };
    return getImagesChange(
      url
        ? images.map((image) => (image === file ? { ...image, ...uploaded } : image))
        : images.filter((image) => image !== file),
      attributes,
    );
  },
};

/** The captions that the media library had when pictures were last picked, by id. */
export type LibraryCaptions = Readonly<Record<string, string | undefined>>;

export const getLibraryCaptions = (items: readonly MediaItem[]): LibraryCaptions =>
  Object.fromEntries(items.map(({ id, caption }) => [String(id), caption]));

/**
 * A picked file as a picture of the gallery. Its caption there stays, unless somebody has changed
 * the media library's since the last time.
 */
export function toGalleryItem(
  item: MediaItem,
  { images = [], sizeSlug }: Attributes,
  former?: LibraryCaptions,
): GalleryItem {
  const id = item.id === undefined ? undefined : String(item.id);
  const present = id && images.find((image: GalleryItem) => image.id === id);
  const isChanged = id && former && id in former && former[id] !== item.caption;
  const fullUrl = findSizeURL(item, 'full');
  return {
    id,
    alt: item.alt,
    link: item.link,
    url: findSizeURL(item, sizeSlug) || item.url,
    caption: present && !isChanged ? present.caption : item.caption,
    ...(fullUrl && { fullUrl }),
  };
}
