import { colord } from 'colord';
import type { ColorObject, GradientObject } from '@/document';
import { withoutClasses } from '@/platform';
import { getColorObjectByColorValue, getGradientSlugByValue } from '@/styles';
import { getBlobTypeByURL, isBlobURL } from '../shared/blob-urls';
import { type MediaItem, toCssAddress } from '../shared/picked-media';
import {
  ALLOWED_MEDIA_TYPES,
  IMAGE_BACKGROUND_TYPE,
  VIDEO_BACKGROUND_TYPE,
} from './background-type';
import type { CoverAttributes } from './saved-form';

/** The kind of background that a file can be; nothing for one that can't be any. */
function getBackgroundType({ url, media_type, type: givenType }: MediaItem): string | undefined {
  if (media_type)
    return media_type === IMAGE_BACKGROUND_TYPE ? IMAGE_BACKGROUND_TYPE : VIDEO_BACKGROUND_TYPE;
  const type = url && isBlobURL(url) ? getBlobTypeByURL(url) : givenType;
  return ALLOWED_MEDIA_TYPES.find((allowed) => allowed === type);
}

/**
 * What takes the picture or film away. Without one the colour covers everything here; on the site it
 * would stay half transparent.
 */
export const NO_MEDIA: Partial<CoverAttributes> = {
  dimRatio: 100,
  focalPoint: undefined,
  hasParallax: undefined,
  id: undefined,
  url: undefined,
};

/**
 * Makes a function that takes a picked or uploaded file into a cover's attributes. Without a file
 * the background goes.
 */
export const attributesFromMedia =
  (setAttributes: (changes: Partial<CoverAttributes>) => void, dimRatio: number) =>
  (media?: MediaItem): void => {
    if (!media?.url) {
      setAttributes(NO_MEDIA);
      return;
    }
    const backgroundType = getBackgroundType(media);
    if (!backgroundType) return;
    setAttributes({
      // An overlay in full strength would hide the picture.
      dimRatio: dimRatio === 100 ? 50 : dimRatio,
      url: toCssAddress(media.url),
      id: media.id,
      alt: media.alt,
      backgroundType,
      focalPoint: undefined,
      ...(backgroundType === VIDEO_BACKGROUND_TYPE && { hasParallax: undefined }),
    });
  };

/**
 * What takes an overlay away. A cover has only one: whatever is set takes the place of the others.
 */
export const NO_OVERLAY: Partial<CoverAttributes> = {
  overlayColor: undefined,
  customOverlayColor: undefined,
  gradient: undefined,
  customGradient: undefined,
};

export function getOverlayColorChange(
  color: string,
  palette: readonly ColorObject[],
): Partial<CoverAttributes> {
  const slug = getColorObjectByColorValue(palette, color)?.slug;
  return { ...NO_OVERLAY, ...(slug ? { overlayColor: slug } : { customOverlayColor: color }) };
}

export function getOverlayGradientChange(
  gradient: string,
  presets: readonly GradientObject[],
): Partial<CoverAttributes> {
  const slug = getGradientSlugByValue(presets, gradient);
  return { ...NO_OVERLAY, ...(slug ? { gradient: slug } : { customGradient: gradient }) };
}

/** Whether a colour or a gradient lies on the cover; it is black otherwise. */
export const hasOverlay = (attributes: Partial<CoverAttributes>): boolean =>
  Boolean(attributes.style?.color?.background) ||
  Object.keys(NO_OVERLAY).some((name) => attributes[name as keyof CoverAttributes]);

/**
 * Whether the text on a cover has to be light. Under a thin overlay the picture decides, which
 * nobody looks at here, so the stored answer holds. Otherwise the overlay's preset colour decides.
 */
export function isCoverDark(
  attributes: Partial<CoverAttributes>,
  presetColor: string | undefined,
): boolean {
  const { isDark = false, url, dimRatio = 50 } = attributes;
  if (url && dimRatio <= 50) return isDark;
  return presetColor ? colord(presetColor).isDark() : !!url || !hasOverlay(attributes);
}

const grounds: readonly string[] = ['url', 'dimRatio', ...Object.keys(NO_OVERLAY)];

/** Adds to what a person changes of a cover whether the text on it has to be light. */
export function withTextShade(
  attributes: Partial<CoverAttributes>,
  changes: Partial<CoverAttributes>,
  palette: readonly ColorObject[],
): Partial<CoverAttributes> {
  if (!grounds.some((name) => name in changes)) return changes;
  const next = { ...attributes, ...changes };
  // Nobody knows yet whether texts can be read on a new picture, so the overlay's colour decides.
  if (next.url && !attributes.url) next.dimRatio = 100;
  const preset = palette.find(({ slug }) => slug === next.overlayColor)?.color;
  const isDark = isCoverDark(next, preset);
  if (!isDark || !attributes.className?.includes('is-light')) return { ...changes, isDark };
  const className = withoutClasses(attributes.className, (name) => name === 'is-light');
  return { ...changes, isDark, className: className || undefined };
}

/** The least minimum height, in pixels. For other units see `getLeastHeight`. */
export const COVER_MIN_HEIGHT = 50;
export const COVER_MAX_HEIGHT = 1000;
/** Height that is shown for a cover without one. */
export const COVER_DEFAULT_HEIGHT = 300;

export const getLeastHeight = (unit: string | undefined): number =>
  (unit ?? 'px') === 'px' ? COVER_MIN_HEIGHT : 1;

/** The changes that go with another unit. */
export const getUnitChange = (
  { minHeight }: Partial<CoverAttributes>,
  minHeightUnit: string,
): Partial<CoverAttributes> => ({
  minHeightUnit,
  minHeight: Math.max(minHeight || COVER_DEFAULT_HEIGHT, getLeastHeight(minHeightUnit)),
});
