import type { Attributes } from '@/content';
import type { MediaItem } from '../shared/media-record';
import { toNameHtml } from '../shared/plain-name';

/** The attributes that change when a file is picked. */
export const getPickedFileAttributes = ({ id, url, title }: MediaItem): Attributes => ({
  id,
  href: url,
  textLinkHref: url,
  fileName: title && toNameHtml(title),
});
