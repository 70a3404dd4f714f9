import type { Attributes } from '@/content';

/** The range of the minimum height, in pixels. For other units see `getLeastHeight`. */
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
