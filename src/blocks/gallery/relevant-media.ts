import { pick } from 'es-toolkit';
import { findSizeURL, type MediaItem, type MediaRecord } from '../shared/media-record';

type PickedFile = Omit<MediaItem, 'caption'> & Omit<MediaRecord, 'caption'>;

/** What a gallery takes over from a file, in the size that it shows. */
export function pickRelevantMediaFiles(image: PickedFile = {}, sizeSlug = 'large') {
  const fullUrl = findSizeURL(image, 'full');
  return {
    ...pick(image, ['alt', 'id', 'link']),
    url: findSizeURL(image, sizeSlug) || image.url || image.source_url,
    ...(fullUrl && { fullUrl }),
  };
}
