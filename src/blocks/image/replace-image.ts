import type { Attributes } from '@/content';
import type { MediaItem } from '../shared/media-record';
import { LINK_DESTINATION_ATTACHMENT, LINK_DESTINATION_MEDIA } from './link-destinations';

/** The attributes that change when a picture is picked for an image, or comes back edited. */
export function getPickedImageAttributes(
  { id, url, caption, alt, link }: MediaItem,
  current: Attributes,
  defaultSizeSlug: string | undefined,
): Attributes {
  const isSame = id === current.id;
  const hrefs: Readonly<Record<string, string | undefined>> = {
    [LINK_DESTINATION_MEDIA]: url,
    [LINK_DESTINATION_ATTACHMENT]: link,
  };
  return {
    id,
    caption,
    alt,
    // The same picture keeps the size that it is shown in.
    ...(isSame
      ? { url: current.url }
      : { url, width: undefined, height: undefined, sizeSlug: defaultSizeSlug }),
    href: hrefs[current.linkDestination],
  };
}
