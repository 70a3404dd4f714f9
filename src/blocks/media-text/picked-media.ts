/*
 * Turns a picked media record into attributes: `media_type` outranks `type`, and any value of it
 * but `image` counts as video.
 */
import type { Attributes } from '@/content';
import { toCssAddress } from '../shared/css-address';
import { findSizeURL, type MediaItem } from '../shared/media-record';

/** The attributes that change when an image or video is picked. */
export function getPickedMediaAttributes(media: MediaItem): Attributes {
  const { alt, id, media_type: kind, type, url } = media;
  const mediaType = kind ? (kind === 'image' ? 'image' : 'video') : type;
  const mediaUrl = (mediaType === 'image' && findSizeURL(media, 'large')) || url;
  // The undefined entries clear the previous picture's fill and focal point when merged.
  return {
    mediaAlt: alt,
    mediaId: id,
    mediaType,
    mediaUrl: mediaUrl && toCssAddress(mediaUrl),
    imageFill: undefined,
    focalPoint: undefined,
  };
}
