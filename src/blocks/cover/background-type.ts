/** What lies behind a cover's text, as posts say it. */
export const IMAGE_BACKGROUND_TYPE = 'image';
export const VIDEO_BACKGROUND_TYPE = 'video';
export const ALLOWED_MEDIA_TYPES = [IMAGE_BACKGROUND_TYPE, VIDEO_BACKGROUND_TYPE] as const;
