import type { Attributes } from '@/content';
import { getBlobTypeByURL, isBlobURL } from '../shared/blob-urls';
import { type MediaItem, toCssAddress } from '../shared/picked-media';

export const IMAGE_BACKGROUND_TYPE = 'image';
export const VIDEO_BACKGROUND_TYPE = 'video';
export const ALLOWED_MEDIA_TYPES = [IMAGE_BACKGROUND_TYPE, VIDEO_BACKGROUND_TYPE];

/** Nothing for files that can't be a background. */
function getBackgroundType({ url, media_type, type: givenType }: MediaItem): string | undefined {
  if (media_type)
    return media_type === IMAGE_BACKGROUND_TYPE ? IMAGE_BACKGROUND_TYPE : VIDEO_BACKGROUND_TYPE;
  const type = url && isBlobURL(url) ? getBlobTypeByURL(url) : givenType;
  return ALLOWED_MEDIA_TYPES.find((allowed) => allowed === type);
}

/** Takes a picked or uploaded file into a cover's attributes; without one the background goes. */
export const attributesFromMedia =
  (setAttributes: (changes: Attributes) => void, dimRatio: number) =>
  (media?: MediaItem): void => {
    if (!media?.url) {
      setAttributes({ url: undefined, id: undefined });
      return;
    }
    const backgroundType = getBackgroundType(media);
    if (!backgroundType) return;
    setAttributes({
      // The overlay would hide the picture.
      dimRatio: dimRatio === 100 ? 50 : dimRatio,
      url: toCssAddress(media.url),
      id: media.id,
      alt: media.alt,
      backgroundType,
      focalPoint: undefined,
      ...(backgroundType === VIDEO_BACKGROUND_TYPE && { hasParallax: undefined }),
    });
  };
