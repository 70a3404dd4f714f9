import { isNewTab } from '@/platform';
import { getUpdatedLinkTargetSettings, LINK_DESTINATION_CUSTOM } from '../image/links';
import { getImageSizeAttributes } from '../image/picked-image';
import type { ImageAttributes } from '../image/saved-form';
import { findSizeURL, type MediaRecord, readCaption } from '../shared/picked-media';
import { getHrefAndDestination } from './link-destinations';
import type { GalleryAttributes } from './saved-form';

/**
 * What a new image takes over from the gallery and from the site's record of it. What the image
 * says itself goes first.
 */
export function getNewImageAttributes(
  image: Partial<ImageAttributes>,
  record: MediaRecord,
  { sizeSlug, linkTo, linkTarget }: Partial<GalleryAttributes>,
): Partial<ImageAttributes> {
  // Stored images may have a link without saying what it leads to.
  const ownDestination = image.linkDestination || (image.href && LINK_DESTINATION_CUSTOM);
  const hasOwnTarget = image.linkTarget || image.rel;
  return {
    ...getHrefAndDestination(record, linkTo, ownDestination),
    url: findSizeURL(record, sizeSlug) || record.source_url || image.url,
    sizeSlug,
    linkTarget: hasOwnTarget ? image.linkTarget : linkTarget && '_blank',
    caption: image.caption || readCaption(record.caption?.raw),
    alt: image.alt || record.alt_text,
    align: undefined,
  };
}

/** A setting that a gallery has in common with its images. */
export type CommonSetting =
  | { readonly linkTo: string }
  | { readonly linkTarget: string | undefined }
  | { readonly sizeSlug: string };

/** What a common setting changes in one of the images, whatever that said before. */
export function getCommonChange(
  setting: CommonSetting,
  image: Partial<ImageAttributes>,
  record: MediaRecord | undefined,
): Partial<ImageAttributes> {
  if ('linkTo' in setting) return getHrefAndDestination(record ?? image, setting.linkTo);
  if ('sizeSlug' in setting) return getImageSizeAttributes(record, setting.sizeSlug);
  return getUpdatedLinkTargetSettings(isNewTab(setting.linkTarget), image);
}
