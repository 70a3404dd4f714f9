import type { GalleryAttributes } from './saved-form';

const defaultMaximum = 3;

export const defaultColumnsNumber = (imageCount = 0): number =>
  imageCount ? Math.min(defaultMaximum, imageCount) : defaultMaximum;

/**
 * How many columns a gallery has by itself that keeps its pictures in a list; 0 without pictures.
 */
export const defaultColumnsNumberV1 = ({ images }: Partial<GalleryAttributes>): number =>
  Math.min(defaultMaximum, images?.length ?? 0);

/** How many columns are shown: a phone has no room for all that a page may have. */
export const getShownColumns = (columns: number, isNarrow: boolean): number =>
  Math.max(1, Math.min(columns, isNarrow ? 2 : 4));
