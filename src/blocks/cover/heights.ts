import type { Attributes } from '@/content';

/** The limits of the minimum height; the lower one is meant in pixels. */
export const COVER_MIN_HEIGHT = 50;
export const COVER_MAX_HEIGHT = 1000;
/** Shown for a cover that has none. */
export const COVER_DEFAULT_HEIGHT = 300;

export const getLeastHeight = (unit: string | undefined): number =>
  (unit ?? 'px') === 'px' ? COVER_MIN_HEIGHT : 1;

/** The attributes that change with the unit. */
export const getUnitChange = ({ minHeight }: Attributes, minHeightUnit: string): Attributes => ({
  minHeightUnit,
  minHeight: Math.max(minHeight || COVER_DEFAULT_HEIGHT, getLeastHeight(minHeightUnit)),
});
